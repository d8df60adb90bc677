import { logProfileCrudEvent } from '@/core/analytics';
import { GarageLocations } from '@/model/entities';
import type { GalleryItem, LocalMedia, Product, ProductOf, ProductType } from '@/model/records';
import { fileNameOf } from '@/shared/media/galleryItems';
import { queueGallerySave } from '@/shared/media/galleryQueue';
import { keepSaved } from '@/shared/utilities/keepSaved';
import { checkObjectsAreEqual } from '@/store/domain/checkObjectsAreEqual';
import type { GarageSection } from '../data/garageSection';
import { galleryOf } from '../photos';
import { mergeChanges } from './mergeChanges';
import { isPending, useProductRecords } from './useProductRecords';

/** What the rider has put into a product's form. */
export interface ProductForm<Kind extends Product = Product> {
  readonly product: Kind;
  /** Picked photos that are not uploaded yet. */
  readonly localMedia: readonly LocalMedia[];
}

/** Products whose last change got no response: the server may have another version than this phone. */
const unconfirmed = new Set<string>();

/**
 * Returns a function that saves a product of the rider's garage without its new photos, and resolves with its id. It
 * rejects when the server has not confirmed the product.
 */
export function useProductSave<Type extends ProductType>(section: GarageSection<Type>) {
  type Form = ProductForm<ProductOf[Type]>;
  const { find, save, updateStore, cancelPhotos } = useProductRecords(section);

  async function saveForm(
    { product: initial }: Form,
    { product: edited, localMedia }: Form,
  ): Promise<string> {
    const { clientId } = edited;
    const stored = find(clientId);
    const product = mergeChanges(initial, edited, stored ?? initial);
    const removed = galleryOf(stored ?? initial).filter(
      (photo) => isPending(photo) && hasPhoto(initial, photo) && !hasPhoto(edited, photo),
    );
    await cancelPhotos(clientId, removed);
    if (stored && checkObjectsAreEqual(product, stored) && !unconfirmed.has(clientId)) return clientId;

    unconfirmed.add(clientId);
    await save(product);
    unconfirmed.delete(clientId);
    keepSaved(clientId, initial, edited);
    const numImages = galleryOf(product).length + localMedia.length;
    logProfileCrudEvent(section.productType, stored ? 'edit' : 'add', {
      numImages,
      location: section.location ?? GarageLocations.INVENTORY,
    });
    // Stored only after the server has accepted it: an unchanged product is not saved again, so a refused one must not
    // be in the store.
    updateStore(product);
    return clientId;
  }

  return (initial: Form, edited: Form): Promise<string> =>
    queueGallerySave(edited.product.clientId, () => saveForm(initial, edited));
}

const hasPhoto = (product: Product, photo: GalleryItem): boolean =>
  galleryOf(product).some((item) => fileNameOf(item) === fileNameOf(photo));
