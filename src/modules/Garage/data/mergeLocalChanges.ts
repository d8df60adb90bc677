import { UploadStatus } from '@/model/entities';
import type { GalleryItem, Product } from '@/model/records';
import { galleryOf } from '../photos';

/**
 * Merges a product from the server with local changes that the server may not know yet: the rider's deletion, and
 * photos that this phone is uploading. Those are drawn from the phone's files until the server has processed them.
 */
export function mergeLocalChanges<Type extends Product>(said: Type, known: Product | undefined): Type {
  const answer = known?.isDeleted ? { ...said, isDeleted: true } : said;
  const sending = new Map(known?.mediaGallery?.media.filter(isSending).map((item) => [item.key, item]));
  if (sending.size === 0) return answer;
  const media = galleryOf(answer).map((item) => {
    const local = sending.get(item.key);
    sending.delete(item.key);
    return item.url || !local ? item : { ...item, url: local.url };
  });
  return { ...answer, mediaGallery: { ...answer.mediaGallery, media: [...media, ...sending.values()] } };
}

const isSending = ({ uploadStatus, url }: GalleryItem) =>
  uploadStatus === UploadStatus.pending && Boolean(url);
