import { createAction } from '@/api/actions';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { DomainObjects } from '@/model/entities';
import { changeOwnGallery, isSamePhoto, ownPhoto } from '@/shared/profile/ownPhotos';
import { useChoose } from '@/store/choices';
import { useAppStore } from '@/store/hooks';

/** Gives what removes one of the rider's own pictures. It is back when the server refuses. */
export function useRemovePhoto(): (photo: { readonly key: string }) => void {
  const store = useAppStore();
  const choose = useChoose();

  return ({ key }) => {
    const { _id, localMedia } = store.getState().myProfile;
    const findCopy = () =>
      store.getState().myProfile.mediaGallery?.media.find((item) => isSamePhoto(item, { key }));
    const copy = findCopy();
    const photo = localMedia?.find((file) => isSamePhoto(file, { key })) ?? copy;
    if (!photo) return;
    const send = () =>
      changeOwnGallery(() => {
        // While it was on its way, the server had no copy to be named.
        const mediaKey = (findCopy() ?? copy ?? photo).key;
        return removeGalleryImage(DomainObjects.Profile)({ documentId: _id, mediaKey });
      });
    void choose({ ...ownPhoto(store, photo), send }, false, I18n.t('client.errors.general'));
  };
}

/** Gives what removes a picture from the gallery of a thing of this type. */
export const removeGalleryImage =
  (documentType: DomainObjects) =>
  ({ documentId, mediaKey }: { readonly documentId: string; readonly mediaKey: string }) =>
    createAction(ActionTypes.GALLERY_REMOVE_MEDIA, { documentType, documentId, mediaKey });
