import { fetchProfile } from '@/api/profiles';
import { removeGalleryImage } from '@/api/uploads';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { MediaGallery } from '@/model/records';
import { changeOwnGallery, isSamePhoto, ownPhoto } from '@/shared/profile/ownPhotos';
import { useAppStore } from '@/store/hooks';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';

/** Returns a function that removes one of the rider's own photos, and restores it when the server refuses. */
export function useRemovePhoto(): (photo: { readonly key: string }) => void {
  const store = useAppStore();
  const update = useOptimisticUpdate();

  return ({ key }) => {
    const { _id, localMedia, mediaGallery } = store.getState().myProfile;
    const findCopy = (gallery: MediaGallery | undefined) =>
      gallery?.media.find((item) => isSamePhoto(item, { key }));
    const uploadedCopy = findCopy(mediaGallery);
    const photo = localMedia?.find((file) => isSamePhoto(file, { key })) ?? uploadedCopy;
    if (!photo) return;
    const send = () =>
      changeOwnGallery(async () => {
        // The server identifies the photo by its own key. A photo that was uploading has one by the time this is sent.
        const currentCopy =
          uploadedCopy ??
          findCopy(store.getState().myProfile.mediaGallery) ??
          findCopy((await fetchProfile(_id)).data.mediaGallery);
        if (currentCopy) await removeGalleryImage(DomainObjects.Profile, _id, currentCopy.key);
      });
    void update({ ...ownPhoto(photo), send }, false, I18n.t('client.errors.general'));
  };
}
