import { pushApiAction } from '@/api/actions';
import { ActionTypes } from '@/model/commands';
import type { PostType } from '@/model/entities';
import { EngagementTypes } from '@/model/feeds';
import type { Coordinates, Post } from '@/model/records';

/** That a rider saw a post, or what they did with it. */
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
  /** How many impressions are worth a command of their own. */
  readonly limit: number;
  readonly coordinates: Coordinates | null;
}

/** Within this time a post counts once. */
const SAME_LOOK_MS = 3_000;

/** Gathers impressions, since one command for many costs phone and server less. */
export class Impressions {
  private buffer: readonly Impression[] = [];
  /** Those since the last flush. Counting all would send again with each one while the server refuses them. */
  private added = 0;

  constructor(private settings: Settings) {}

  use(settings: Settings): void {
    this.settings = settings;
  }

  add({ id, ownerId, feedKeys, data }: SeenPost, engagementType = EngagementTypes.IMPRESSION): void {
    const { isEnabled, limit, coordinates } = this.settings;
    const createdAt = Date.now();
    const isSameLook = this.buffer.some(
      (earlier) => earlier.postId === id && createdAt - earlier.createdAt < SAME_LOOK_MS,
    );
    if (!isEnabled || isSameLook) return;

    const impression = { feedKeys, ownerId, postId: id, createdAt, engagementType, coordinates };
    this.buffer = [...this.buffer, { ...impression, dataType: data?.type }];
    this.added += 1;
    if (this.added >= limit) void this.flush();
  }

  async flush(): Promise<void> {
    const sent = this.buffer;
    if (sent.length === 0) return;
    this.buffer = [];
    this.added = 0;
    try {
      await flushImpressions(sent);
    } catch {
      // The failure has been reported. These go again with the next flush.
      this.buffer = [...sent, ...this.buffer];
    }
  }
}

export const flushImpressions = (data: readonly Impression[]) =>
  pushApiAction({ type: ActionTypes.POST_IMPRESSIONS, data });
