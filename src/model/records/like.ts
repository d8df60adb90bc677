import type { PostType } from '../entities';

/** What a rider sends to like a post, or to take the like back; then the name and the photo are empty. */
export interface Like {
  /** The club of a club post, else the post's author. */
  readonly ownerId: string;
  readonly postId: string;
  readonly type: PostType;
  readonly authorName: string;
  readonly profilePhotoUrl: string;
}

/** A rider in the list of those who like a post. */
export interface Liker {
  /** The rider's id. */
  readonly _id: string;
  readonly userId?: string;
  readonly authorName?: string;
  readonly username?: string;
  readonly profilePhotoUrl?: string;
  readonly avatarUrl?: string;
}
