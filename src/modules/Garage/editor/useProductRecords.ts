import { removeGalleryImage } from '@/api/uploads';
import { UploadStatus } from '@/model/entities';
import type { GalleryItem, ProductOf, ProductType } from '@/model/records';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { useAppStore } from '@/store/hooks';
import { saveProduct } from '../data/garageRequests';
import { domainNamespace, type GarageSection, previewKey } from '../data/garageSection';
import { useUpdateGaragePreview } from '../data/useUpdateGaragePreview';
import { galleryOf } from '../photos';

/** Reads and saves the products of one section of the rider's garage. Works also after the screen has closed. */
export function useProductRecords<Type extends ProductType>(section: GarageSection<Type>) {
  type Kind = ProductOf[Type];
  const { productType, modType } = section;
  const store = useAppStore();
  const updatePreview = useUpdateGaragePreview();
  const namespace = domainNamespace(section);

  /** The product as the store has it now. */
  const find = (id: string) => store.getState().domain[namespace]?.[id] as Kind | undefined;

  return {
    find,

    /** Updates the product in the store and in the profile's summary. */
    updateStore(product: Kind): void {
      const isNew = !find(product.clientId);
      store.dispatch(domain.updateSingleEntity(namespace)(product.clientId, product));
      updatePreview(product, previewKey(section), { isNew });
    },

    async save(product: Kind): Promise<void> {
      // Other devices can't open the path of a photo on this phone.
      const media = galleryOf(product).map((item) => (isPending(item) ? { ...item, url: null } : item));
      const mediaGallery = { ...product.mediaGallery, media };
      await saveProduct(productType)({ ...product, mediaGallery, ...(modType && { modType }) }, section);
    },

    /**
     * Tells the server that these photos will not arrive. One that has arrived is removed by saving the product without
     * it.
     */
    async cancelPhotos(productId: string, photos: readonly GalleryItem[]): Promise<void> {
      try {
        await Promise.all(photos.map(({ key }) => removeGalleryImage(productType, productId, key)));
      } catch {
        // The failure is logged, and the server gives up on missing photos after a while.
      }
    },
  };
}

export const isPending = ({ uploadStatus }: GalleryItem) => uploadStatus === UploadStatus.pending;
