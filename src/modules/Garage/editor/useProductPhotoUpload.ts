import { ignoreSessionEnded } from '@/core/sessionEnded';
import type { GalleryItem, LocalMedia, Product, ProductOf, ProductType } from '@/model/records';
import {
  fileNameOf,
  filterRemoteFromLocal,
  filterSuccessfulRemote,
  isCopyOf,
} from '@/shared/media/galleryItems';
import { queueGallerySave } from '@/shared/media/galleryQueue';
import { transformLocalMediaToPostableMedia } from '@/shared/media/localMedia';
import { handleGalleryUpload, type PreparedGallery } from '@/shared/media/uploadGallery';
import { useUploadAfterSave } from '@/shared/media/useUploadAfterSave';
import { keepSaved } from '@/shared/utilities/keepSaved';
import { draftKey } from '@/store/draftsSlice';
import type { GarageSection } from '../data/garageSection';
import { galleryOf } from '../photos';
import { useProductRecords } from './useProductRecords';
import type { ProductForm } from './useProductSave';

/**
 * Returns a function that uploads the new photos of a saved product, also after its screen has closed. This device
 * shows them at once. Photos that don't arrive wait in the product's form for a retry.
 */
export function useProductPhotoUpload<Type extends ProductType>(section: GarageSection<Type>) {
  type Kind = ProductOf[Type];
  const { productType, profileId } = section;
  const uploadAfterSave = useUploadAfterSave();
  const { find, save, updateStore, cancelPhotos } = useProductRecords(section);

  async function sendPhotos({ product: { clientId: id }, localMedia }: ProductForm<Kind>): Promise<void> {
    /** The current product: the rider may change or delete it during the upload. */
    const getProduct = () => {
      const product = find(id);
      return product?.isDeleted ? undefined : product;
    };
    const saved = getProduct();
    if (!saved) return;
    const files = filterRemoteFromLocal(localMedia, galleryOf(saved).filter(filterSuccessfulRemote));
    if (files.length === 0) return;

    let photos: readonly GalleryItem[] = files.flatMap((file) =>
      toPhoto(file, `${productType}/${id}/${file.key}`),
    );
    const product = withMedia(saved, withCover([...without(galleryOf(saved), photos), ...photos]));
    updateStore(product);

    /** Takes over the keys that the server has given to the photos, and saves the product with them. */
    const saveWithKeys = ({ mediaGallery }: PreparedGallery) =>
      queueGallerySave(id, async () => {
        photos = mediaGallery.media;
        const current = getProduct();
        if (!current) return;
        const keys = new Map(photos.map((item) => [fileNameOf(item), item.key]));
        const media = galleryOf(current).map((item) => ({
          ...item,
          key: keys.get(fileNameOf(item)) ?? item.key,
        }));
        const changed = { ...current, mediaGallery: { ...mediaGallery, media } };
        updateStore(changed);
        await save(changed);
      });

    const unsent = await uploadAfterSave({
      files,
      form: {
        key: draftKey(profileId, id),
        draft: { basis: { product, localMedia: [] }, form: { product, localMedia: files } },
      },
      isStillNeeded: () => getProduct() !== undefined,
      upload: () => handleGalleryUpload(files, { id, type: productType, data: {} }, saveWithKeys),
    });
    const current = getProduct();
    if (!current) return;
    const failed = photos.filter((photo) => unsent.some((file) => isCopyOf(photo, file)));
    const arrived = withMedia(current, without(galleryOf(current), failed));
    keepSaved<Product>(id, withMedia(current, without(galleryOf(current), photos)), arrived);
    if (failed.length === 0) return;
    updateStore(arrived);
    await cancelPhotos(id, failed);
  }

  return (form: ProductForm<Kind>): Promise<void> => sendPhotos(form).catch(ignoreSessionEnded);
}

const withMedia = <Kind extends Product>(product: Kind, media: readonly GalleryItem[]): Kind => ({
  ...product,
  mediaGallery: { ...product.mediaGallery, media },
});

/** A picked photo as an item of the gallery. The server replaces the key by one that ends in the same name. */
function toPhoto(file: LocalMedia, key: string): GalleryItem[] {
  const item = transformLocalMediaToPostableMedia(file);
  return item ? [{ ...item, key }] : [];
}

const without = (media: readonly GalleryItem[], removed: readonly GalleryItem[]) =>
  media.filter((item) => !removed.some((other) => fileNameOf(other) === fileNameOf(item)));

/** The first photo becomes the cover, unless the rider has chosen another. */
const withCover = (media: readonly GalleryItem[]): readonly GalleryItem[] =>
  media.some(({ featured }) => featured)
    ? media
    : media.map((item, index) => ({ ...item, featured: index === 0 }));
