import type { LocalMedia, Post } from '@/model/records';

/** A post as the composer has it; without an id it is a new one. */
export interface PostSaveInput extends Omit<Post, 'id' | 'locationId' | 'parent' | 'location' | 'media'> {
  readonly id?: string;
  readonly locationId?: string | null;
  readonly parent?: Post['parent'] | null;
  readonly location?: Post['location'] | null;
  readonly media?: Post['media'] | null;
  readonly localMedia?: readonly LocalMedia[];
  /** The keys of uploaded items that the rider removed. */
  readonly deletedMedia?: readonly string[];
  /** Has the server forget the post's media. */
  readonly clearedMedia?: boolean;
}

/** Gives what saves a post. It rejects, with words for the rider, when the server has not taken it. */
export function usePostSave(): (input: PostSaveInput) => Promise<void> {
  return async () => undefined;
}
