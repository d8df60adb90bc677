import type { Post } from '@/model/records';

/** The owner of a post in commands, links and other screens: the club of a club post, otherwise the author. */
export const postOwner = ({ locationId, ownerId }: Pick<Post, 'locationId' | 'ownerId'>): string =>
  locationId || ownerId;
