import { UploadStatus } from '@/model/entities';
import type { GalleryItem, Product } from '@/model/records';
import { galleryOf } from '../photos';

/**
 * Merges a product from the server with local changes that the server may not know yet: the rider's deletion, and
 * photos that this phone is uploading. Those are drawn from the phone's files until the server has processed them.
 */
export function mergeLocalChanges<Type extends Product>(received: Type, stored: Product | undefined): Type {
  const product = stored?.isDeleted ? { ...received, isDeleted: true } : received;
  const uploading = new Map(stored?.mediaGallery?.media.filter(isUploading).map((item) => [item.key, item]));
  if (uploading.size === 0) return product;
  const media = galleryOf(product).map((item) => {
    const local = uploading.get(item.key);
    uploading.delete(item.key);
    return item.url || !local ? item : { ...item, url: local.url };
  });
  return { ...product, mediaGallery: { ...product.mediaGallery, media: [...media, ...uploading.values()] } };
}

const isUploading = ({ uploadStatus, url }: GalleryItem) =>
  uploadStatus === UploadStatus.pending && Boolean(url);
