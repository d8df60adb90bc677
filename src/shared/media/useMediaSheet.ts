import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { PlatformFailure } from '@/platform/failure';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';

interface MediaSheet {
  /** Whose texts the sheet has. */
  picker: 'imagePicker' | 'videoPicker';
  // Each lets the rider pick something there and hands it over:
  fromCamera: () => Promise<void>;
  fromLibrary: () => Promise<void>;
  /** Told when the camera or the library opens, and when it is over, whatever came of it. */
  setMediaLoading?: (isLoading: boolean) => void;
  /** Tells the rider what went wrong. */
  explain: (alert: { readonly title: string; readonly message: string }) => void;
}

/** Gives what lets the rider choose between the camera and what is on the device. */
export function useMediaSheet({ picker, fromCamera, fromLibrary, setMediaLoading, explain }: MediaSheet) {
  const texts = `client.newsFeedTab.composeScreen.${picker}` as const;

  async function run(pick: () => Promise<void>) {
    setMediaLoading?.(true);
    try {
      await pick();
    } catch (error) {
      const isRefused = error instanceof PlatformFailure && error.code === 'refused';
      if (!isRefused) logger.error(error);
      const reason = isRefused ? 'permissionsError' : 'generalError';
      explain({ title: I18n.t(`${texts}.${reason}.title`), message: I18n.t(`${texts}.${reason}.message`) });
    } finally {
      setMediaLoading?.(false);
    }
  }

  const [open] = useDynamicActionSheet({
    title: I18n.t(`${texts}.title`),
    options: [
      { display: I18n.t(`${texts}.recordOption`), handler: () => void run(fromCamera) },
      { display: I18n.t(`${texts}.galleryOption`), handler: () => void run(fromLibrary) },
    ],
    cancelText: I18n.t(`${texts}.cancel`),
  });
  return open;
}
