import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { UploadStatus } from '@/model/entities';
import type { LocalMedia, MediaGallery } from '@/model/records';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { type Draft, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';
import { isCopyOf } from './galleryItems';

interface UploadAfterSave {
  readonly files: readonly LocalMedia[];
  /** Announces the files to the server with the feature's own command, and uploads them. Logs its failures. */
  readonly upload: () => Promise<MediaGallery | undefined>;
  /** The form whose draft keeps the files for a retry. It is saved first: the upload may be interrupted. */
  readonly form?: { readonly key: string; readonly draft: Draft };
  /** Whether a file is still needed: during the upload, the rider may remove it or delete the record. */
  readonly isStillNeeded?: (file: LocalMedia) => boolean;
  /**
   * For records that show by themselves which files are missing: riders read this only if no file has arrived. With all
   * other records, they read an error about any missing file.
   */
  readonly noneSentText?: string;
}

/**
 * Returns a function that uploads the files of a record that is already saved. It continues when the screen has closed.
 * If some files don't arrive, the rider is told, and it resolves with them. It only rejects with `SessionEnded`.
 */
export function useUploadAfterSave() {
  const store = useAppStore();
  const notificationBar = useNotificationBar();

  return async (options: UploadAfterSave): Promise<readonly LocalMedia[]> => {
    const { files, upload, form, isStillNeeded = () => true, noneSentText } = options;
    if (form) store.dispatch(drafts.saveDraft(form.key, form.draft));
    const unsent = (await uploadFiles(files, upload)).filter(isStillNeeded);
    if (unsent.length > 0) {
      if (!noneSentText || unsent.length === files.length)
        notificationBar.error(noneSentText ?? I18n.t('client.clubs.addEditClubScreen.imageUploadError'));
    } else if (form && store.getState().drafts[form.key] === form.draft) {
      // A draft that the rider has changed during the upload stays.
      store.dispatch(drafts.deleteDraft(form.key));
    }
    return unsent;
  };
}

/** Resolves with the files that did not arrive. */
async function uploadFiles(
  files: readonly LocalMedia[],
  upload: UploadAfterSave['upload'],
): Promise<readonly LocalMedia[]> {
  try {
    const gallery = await upload();
    const failed = gallery?.media.filter(({ uploadStatus }) => uploadStatus === UploadStatus.failed) ?? [];
    return files.filter((file) => failed.some((item) => isCopyOf(item, file)));
  } catch (error) {
    if (error instanceof SessionEnded) throw error;
    return files;
  }
}
