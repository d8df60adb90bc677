import type { ContactType } from '../community';
import type { ChannelMessageTypes } from '../notifications';

/** A message from the server to a signed-in device, through the push channel. It is deleted once it was read. */
export interface ChannelMessage {
  readonly type: ChannelMessageTypes;
  readonly createdAt: number;
  /** "online" is of interest only while the application runs; "offline" waits for the next start. */
  readonly pullMode: 'online' | 'offline';
  /** Only messages with false are read. */
  readonly isSeen: boolean;
  readonly payload: {
    readonly postId?: string;
    /** The copies of the post in clubs. */
    readonly sharedIds?: readonly string[];
    readonly productId?: string;
    /** Of an event. */
    readonly id?: string;
    readonly type?: ContactType;
  };
  // Of a new mutual affinity, for the statistics:
  readonly weight?: number;
  readonly source?: string;
  readonly sink?: string;
}
