import { saveProfile } from '@/api/profiles';
import { removeGalleryImage } from '@/api/uploads';
import { I18n } from '@/localization';
import { DomainObjects, UploadStatus, UploadTypes } from '@/model/entities';
import type { LocalMedia, Profile } from '@/model/records';
import { type PickedFile, toLocalMedia } from '@/shared/media/localMedia';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { keepSaved } from '@/shared/utilities/keepSaved';
import { useAppStore } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { updateOptimistically } from '@/store/optimisticUpdate';
import { changeOwnGallery, isSamePhoto, ownPhoto } from './ownPhotos';

/**
 * Returns a function that adds pictures to the rider's gallery, and makes the newest one the avatar. They show at once
 * on this phone. If the upload fails, they are removed again and the promise rejects.
 */
export function useUploadProfileImage(): (pictures: readonly PickedFile[]) => Promise<void> {
  const store = useAppStore();
  const upload = useGalleryUpload();

  async function uploadPhoto(file: LocalMedia): Promise<void> {
    const profile = store.getState().myProfile;
    const owner = { id: profile._id, type: DomainObjects.Profile, data: profile };
    const { media } = await upload([file], owner, ({ mediaGallery }) =>
      changeOwnGallery(async () => {
        const present = store.getState().myProfile.mediaGallery?.media ?? [];
        const others = present.filter((item) => !isSamePhoto(item, file));
        const added = mediaGallery.media.filter((item) => isSamePhoto(item, file));
        const items = [
          ...others.map((item) => ({ ...item, featured: false })),
          ...added.map((item) => ({ ...item, featured: true })),
        ];
        const changes = { mediaGallery: { ...mediaGallery, media: items } };
        await saveProfile(changes);
        store.dispatch(actionCreators.updateMyProfile(changes));
      }),
    );
    const failed = media.find((item) => isSamePhoto(item, file) && item.uploadStatus === UploadStatus.failed);
    if (!failed) {
      const { mediaGallery } = store.getState().myProfile;
      const others = { media: (mediaGallery?.media ?? []).filter((item) => !isSamePhoto(item, file)) };
      return keepSaved<Profile>(profile._id, { mediaGallery: others }, { mediaGallery });
    }
    // Otherwise the server would wait for the file forever. If this request fails too, the next change of the gallery
    // removes it.
    changeOwnGallery(() => removeGalleryImage(DomainObjects.Profile, profile._id, failed.key)).catch(
      () => {},
    );
    throw new Error(I18n.t('client.errors.general'));
  }

  return async (pictures) => {
    const { mediaGallery, localMedia } = store.getState().myProfile;
    const sortValues = [...(mediaGallery?.media ?? []), ...(localMedia ?? [])].map(({ sort }) => sort);
    const files = toLocalMedia(pictures, UploadTypes.image, Math.max(-1, ...sortValues) + 1);
    await Promise.all(
      files.map((file) =>
        updateOptimistically(store, { ...ownPhoto(file), send: () => uploadPhoto(file) }, true),
      ),
    );
  };
}
