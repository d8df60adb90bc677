import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { UploadStatus } from '@/model/entities';
import type { GalleryItem, LocalMedia, ProductType } from '@/model/records';
import { filterRemoteFromLocal, filterSuccessfulRemote, nameOf } from '@/shared/media/galleryItems';
import { transformLocalMediaToPostableMedia } from '@/shared/media/localMedia';
import { useGalleryUpload } from '@/shared/media/useGalleryUpload';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';
import type { GaragePlace } from '../data/garagePlace';
import type { ProductOf } from '../data/garageRequests';
import { mediaOf } from '../photos';
import type { ProductForm } from './useProductSave';
import { useRecords } from './useRecords';

/**
 * Gives what sends the new photos of a saved product, whatever screen is open by then. They show at once. Those that don't
 * arrive wait in the product's form for another try.
 */
export function usePhotoUpload<Type extends ProductType>(place: GaragePlace<Type>) {
  type Kind = ProductOf[Type];
  const { productType, profileId } = place;
  const store = useAppStore();
  const upload = useGalleryUpload();
  const notificationBar = useNotificationBar();
  const { find, show, write, forget } = useRecords(place);

  return async ({ product: { clientId: id }, localMedia }: ProductForm<Kind>): Promise<void> => {
    /** The rider goes on meanwhile, and may change the product or delete it. */
    const current = () => {
      const product = find(id);
      return product?.isDeleted ? undefined : product;
    };
    const saved = current();
    if (!saved) return;
    const files = filterRemoteFromLocal(localMedia, mediaOf(saved).filter(filterSuccessfulRemote));
    if (files.length === 0) return;

    const photos = files.flatMap((file) => toPhoto(file, `${productType}/${id}/${file.key}`));
    const product = withMedia(saved, withCover([...without(photos, mediaOf(saved)), ...photos]));
    show(product);
    const key = draftKey(profileId, id);
    const draft = { basis: { product, localMedia: [] }, form: { product, localMedia: files } };
    store.dispatch(drafts.keepDraft(key, draft));

    let unsent: readonly GalleryItem[] = photos;
    try {
      const { media } = await upload(files, { id, type: productType, data: {} }, async ({ mediaGallery }) => {
        unsent = mediaGallery.media;
        const shown = current();
        if (!shown) return;
        const keys = new Map(unsent.map((item) => [nameOf(item), item.key]));
        const renamed = mediaOf(shown).map((item) => ({ ...item, key: keys.get(nameOf(item)) ?? item.key }));
        const named = { ...shown, mediaGallery: { ...mediaGallery, media: renamed } };
        show(named);
        await write(named);
      });
      unsent = media.filter(({ uploadStatus }) => uploadStatus === UploadStatus.failed);
    } catch (error) {
      // It is logged already.
      if (error instanceof SessionEnded) return;
    }
    const left = current();
    if (unsent.length === 0 || !left) {
      // The rider may have gone on with it.
      if (store.getState().drafts[key] === draft) store.dispatch(drafts.dropDraft(key));
      return;
    }
    show(withMedia(left, without(unsent, mediaOf(left))));
    notificationBar.error(I18n.t('client.clubs.addEditClubScreen.imageUploadError'));
    await forget(id, unsent);
  };

  function withMedia(product: Kind, media: readonly GalleryItem[]): Kind {
    return { ...product, mediaGallery: { ...product.mediaGallery, media } };
  }
}

/** A picked photo as an item of the gallery. The server will give it a key that ends in the same name. */
function toPhoto(file: LocalMedia, key: string): GalleryItem[] {
  const item = transformLocalMediaToPostableMedia(file);
  return item ? [{ ...item, key, featured: file.featured }] : [];
}

const without = (some: readonly GalleryItem[], all: readonly GalleryItem[]) =>
  all.filter((item) => !some.some((other) => nameOf(other) === nameOf(item)));

/** The first photo stands for the product, unless the rider has chosen another. */
const withCover = (media: readonly GalleryItem[]): readonly GalleryItem[] =>
  media.some(({ featured }) => featured)
    ? media
    : media.map((item, index) => ({ ...item, featured: index === 0 }));
