import { UploadStatus } from '@/model/entities';
import type { GalleryItem, ProductOf, ProductType } from '@/model/records';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { useAppStore } from '@/store/hooks';
import { domainNamespace, type GaragePlace, previewKey } from '../data/garagePlace';
import { removeImage, saveProduct } from '../data/garageRequests';
import { useUpdateGaragePreview } from '../data/useUpdateGaragePreview';
import { galleryOf } from '../photos';

/** Reads and writes the products of one place in the rider's garage. Works also after the screen has closed. */
export function useProductRecords<Type extends ProductType>(place: GaragePlace<Type>) {
  type Kind = ProductOf[Type];
  const { productType, modType } = place;
  const store = useAppStore();
  const updatePreview = useUpdateGaragePreview();
  const namespace = domainNamespace(place);

  /** The product as the store has it now. */
  const find = (id: string) => store.getState().domain[namespace]?.[id] as Kind | undefined;

  return {
    find,

    /** Updates the product in the store and in the profile's summary. */
    show(product: Kind): void {
      const isNew = !find(product.clientId);
      store.dispatch(domain.updateSingleEntity(namespace)(product.clientId, product));
      updatePreview(product, previewKey(place), { isNew });
    },

    async write(product: Kind): Promise<void> {
      // Other devices can't open the path of a photo on this phone.
      const media = galleryOf(product).map((item) => (isPending(item) ? { ...item, url: null } : item));
      const mediaGallery = { ...product.mediaGallery, media };
      await saveProduct(productType)({ ...product, mediaGallery, ...(modType && { modType }) }, place);
    },

    /** Tells the server that these photos will not arrive. */
    async forget(productId: string, photos: readonly GalleryItem[]): Promise<void> {
      try {
        await Promise.all(photos.map(({ key }) => removeImage(productType)({ productId, mediaKey: key })));
      } catch {
        // The failure is logged, and the server gives up on missing photos after a while.
      }
    },
  };
}

export const isPending = ({ uploadStatus }: GalleryItem) => uploadStatus === UploadStatus.pending;
