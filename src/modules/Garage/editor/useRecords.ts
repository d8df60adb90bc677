import { UploadStatus } from '@/model/entities';
import type { GalleryItem, ProductType } from '@/model/records';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { useAppStore } from '@/store/hooks';
import { domainNamespace, type GaragePlace, previewKey } from '../data/garagePlace';
import { type ProductOf, removeImage, saveProduct } from '../data/garageRequests';
import { useUpdateGaragePreview } from '../data/useUpdateGaragePreview';
import { mediaOf } from '../photos';

/** A place in the rider's garage, for what goes on when its screen has closed. */
export function useRecords<Type extends ProductType>(place: GaragePlace<Type>) {
  type Kind = ProductOf[Type];
  const { productType, modType } = place;
  const store = useAppStore();
  const updatePreview = useUpdateGaragePreview();
  const namespace = domainNamespace(place);

  /** What the store has of a product by now. */
  const find = (id: string) => store.getState().domain[namespace]?.[id] as Kind | undefined;

  return {
    find,

    /** Shows the product as it is now, wherever it is seen. */
    show(product: Kind): void {
      const isNew = !find(product.clientId);
      store.dispatch(domain.updateSingleEntity(namespace)(product.clientId, product));
      updatePreview(product, previewKey(place), { isNew });
    },

    async write(product: Kind): Promise<void> {
      // Where a photo lies on this phone is of no use to others.
      const media = mediaOf(product).map((item) => (isPending(item) ? { ...item, url: null } : item));
      const mediaGallery = { ...product.mediaGallery, media };
      await saveProduct(productType)({ ...product, mediaGallery, ...(modType && { modType }) }, place);
    },

    /** Has the server no longer wait for photos. */
    async forget(productId: string, photos: readonly GalleryItem[]): Promise<void> {
      try {
        await Promise.all(photos.map(({ key }) => removeImage(productType)({ productId, mediaKey: key })));
      } catch {
        // It is reported already, and the server does not wait for ever.
      }
    },
  };
}

export const isPending = ({ uploadStatus }: GalleryItem) => uploadStatus === UploadStatus.pending;
