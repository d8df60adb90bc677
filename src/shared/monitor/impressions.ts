import { createAction } from '@/api/actions';
import { ActionTypes } from '@/model/commands';
import type { PostType } from '@/model/entities';
import { EngagementTypes } from '@/model/feeds';
import type { Coordinates, Post } from '@/model/records';

/** Says that a rider has seen a post or interacted with it. */
export interface Impression {
  readonly feedKeys?: readonly string[];
  readonly ownerId: string;
  readonly postId: string;
  readonly createdAt: number;
  readonly engagementType: EngagementTypes;
  readonly coordinates: Coordinates | null;
  readonly dataType?: PostType;
}

export type SeenPost = Pick<Post, 'id' | 'ownerId' | 'feedKeys'> & Partial<Pick<Post, 'data'>>;

interface Settings {
  readonly isEnabled: boolean;
  /** The batch size: a command is sent after this many impressions. */
  readonly limit: number;
  readonly coordinates: Coordinates | null;
}

/** A post counts only once within this time. */
const DUPLICATE_MS = 3_000;

/** Sends impressions in batches. */
export class Impressions {
  private buffer: readonly Impression[] = [];
  /**
   * The impressions since the last flush. The buffer's length would not do: while the server refuses the buffered ones,
   * each new impression would trigger another flush.
   */
  private addedSinceFlush = 0;

  constructor(private settings: Settings) {}

  configure(settings: Settings): void {
    this.settings = settings;
  }

  add({ id, ownerId, feedKeys, data }: SeenPost, engagementType = EngagementTypes.IMPRESSION): void {
    const { isEnabled, limit, coordinates } = this.settings;
    const createdAt = Date.now();
    const isDuplicate = this.buffer.some(
      (earlier) => earlier.postId === id && createdAt - earlier.createdAt < DUPLICATE_MS,
    );
    if (!isEnabled || isDuplicate) return;

    const impression = { feedKeys, ownerId, postId: id, createdAt, engagementType, coordinates };
    this.buffer = [...this.buffer, { ...impression, dataType: data?.type }];
    this.addedSinceFlush += 1;
    if (this.addedSinceFlush >= limit) void this.flush();
  }

  async flush(): Promise<void> {
    const sent = this.buffer;
    if (sent.length === 0) return;
    this.buffer = [];
    this.addedSinceFlush = 0;
    try {
      await flushImpressions(sent);
    } catch {
      // The error has been logged already. These are sent again with the next flush.
      this.buffer = [...sent, ...this.buffer];
    }
  }
}

export const flushImpressions = (data: readonly Impression[]) =>
  createAction(ActionTypes.POST_IMPRESSIONS, data);
