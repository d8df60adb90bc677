import { logProfileCrudEvent } from '@/core/analytics';
import { GarageLocations } from '@/model/entities';
import type { GalleryItem, LocalMedia, Product, ProductOf, ProductType } from '@/model/records';
import { fileNameOf } from '@/shared/media/galleryItems';
import { isEqual } from '@/store/domain/isEqual';
import type { GaragePlace } from '../data/garagePlace';
import { galleryOf } from '../photos';
import { mergeChanges } from './mergeChanges';
import { isPending, useProductRecords } from './useProductRecords';

/** What the rider has put into a product's form. */
export interface ProductForm<Kind extends Product = Product> {
  readonly product: Kind;
  /** Picked photos that are not uploaded yet. */
  readonly localMedia: readonly LocalMedia[];
}

/** Products whose last change got no answer: the server may have another version than this phone. */
const unsure = new Set<string>();

/**
 * Returns a function that saves a product of the rider's garage without its new photos, and resolves with its id. It
 * rejects when the server has not taken the product.
 */
export function useProductSave<Type extends ProductType>(place: GaragePlace<Type>) {
  type Form = ProductForm<ProductOf[Type]>;
  const { find, write, show, forget } = useProductRecords(place);

  return async ({ product: begun }: Form, { product: edited, localMedia }: Form): Promise<string> => {
    const { clientId } = edited;
    const stored = find(clientId);
    const product = mergeChanges(begun, edited, stored ?? begun);
    const isOf = (form: Product, photo: GalleryItem) =>
      galleryOf(form).some((item) => fileNameOf(item) === fileNameOf(photo));
    await forget(
      clientId,
      galleryOf(stored ?? begun).filter(
        (item) => isPending(item) && isOf(begun, item) && !isOf(edited, item),
      ),
    );
    if (stored && isEqual(product, stored) && !unsure.has(clientId)) return clientId;

    unsure.add(clientId);
    await write(product);
    unsure.delete(clientId);
    const numImages = galleryOf(product).length + localMedia.length;
    logProfileCrudEvent(place.productType, stored ? 'edit' : 'add', {
      numImages,
      location: place.location ?? GarageLocations.INVENTORY,
    });
    // Shown only after the server has accepted it: an unchanged product is not saved again, so a refused one must not
    // be in the store.
    show(product);
    return clientId;
  };
}
