import type { AccountTypeKeys } from '../community';
import type { PostType } from '../entities';
import type { WrittenText } from './writtenText';

/** A comment on a post or an event. Its id is that of the command that sent it. */
export interface Comment extends WrittenText {
  readonly id: string;
  /** Made on the device, before there is an id. */
  readonly clientId?: string;
  readonly userId: string;
  readonly authorName: string;
  readonly profilePhotoUrl?: string;
  readonly authorIsAdmin?: boolean;
  readonly accountTypes?: readonly AccountTypeKeys[];
  /** The post's or the event's id. */
  readonly threadId: string;
  readonly threadType: 'post' | 'event';
  /** The same as `threadId`, for events too. */
  readonly postId: string;
  /** The owner of the thread: the club for a club post. */
  readonly ownerId: string;
  /** Of the post. */
  readonly type?: PostType;
  readonly createdAt: number;
  readonly isDeleted?: boolean;
  /** On this device only: sent, but not confirmed by the server yet. */
  readonly optimistic?: boolean;
}
