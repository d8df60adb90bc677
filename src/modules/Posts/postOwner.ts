import type { Post } from '@/model/records';

/** Whose post it is for commands, links and other screens: the club of a club post, else the author. */
export const postOwner = ({ locationId, ownerId }: Pick<Post, 'locationId' | 'ownerId'>): string =>
  locationId || ownerId;
