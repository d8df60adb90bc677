import type { Product } from '@/model/records';

/** What the server says of a product. Photos that it has not processed yet go on being drawn from the files on this phone. */
export function keepLocalPictures<Type extends Product>(answer: Type, known: Product | undefined): Type {
  const { mediaGallery } = answer;
  if (!mediaGallery?.media?.some(isWaiting)) return answer;
  const urls = new Map(known?.mediaGallery?.media.map(({ key, url }) => [key, url]));
  const media = mediaGallery.media.map((item) =>
    isWaiting(item) ? { ...item, url: urls.get(item.key) ?? null } : item,
  );
  return { ...answer, mediaGallery: { ...mediaGallery, media } };
}

const isWaiting = (item: { readonly url: string | null } | null) => item?.url === null;
