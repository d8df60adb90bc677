import type { LocalMedia, Post } from '@/model/records';

/** A post as the composer has it; without an id it is a new one. */
export interface PostSaveInput
  extends Omit<Post, 'id' | 'locationId' | 'parent' | 'location' | 'media' | 'imageUrls' | 'coverImageUrl'> {
  readonly id?: string;
  /** Names what the rider writes from its beginning on. A new post gets it as its id, and is saved once. */
  readonly compositionId?: string;
  readonly locationId?: string | null;
  readonly parent?: Post['parent'] | null;
  readonly location?: Post['location'] | null;
  readonly media?: Post['media'] | null;
  readonly imageUrls?: Post['imageUrls'] | null;
  readonly coverImageUrl?: string | null;
  readonly localMedia?: readonly LocalMedia[];
  /** The keys of uploaded items that the rider removed. */
  readonly deletedMedia?: readonly string[];
  /** Has the server forget the post's media. */
  readonly clearedMedia?: boolean;
}
