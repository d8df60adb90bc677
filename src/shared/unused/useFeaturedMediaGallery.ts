import type { GalleryItem } from '@/model/records';

/** Sorts a featured item before all others by its `sort` value. The caller does the sorting. */
export const useFeaturedMediaGallery = <Item extends Pick<GalleryItem, 'featured' | 'sort'>>(
  items: readonly Item[],
): Item[] => items.map((item) => ({ ...item, sort: item.featured ? -10 : item.sort }));
