import { type ComponentType, createElement, type ReactElement } from 'react';
import { useConfig } from '@/core/config/ConfigProvider';
import { NamedFeeds } from '@/model/entities';
import { EventRiverSwitcher } from './EventRiverSwitcher';
import { WelcomeRiverRenderer } from './WelcomeRiver';

/** A river is a row of cards between the posts that scrolls horizontally. */
export enum RiverTypes {
  EVENTS_NEARBY = 'events/nearby',
  USERS_NEW_NEARBY = 'users/new-nearby',
}

export interface RiverDefinition {
  readonly type: RiverTypes;
  /** Whether the river comes before the post at this position of the list. */
  readonly index: (position: number) => boolean;
  readonly component: ComponentType<{ isReady: boolean }>;
}

/** The row of a river in a list of posts. */
export interface RiverSlot {
  readonly id: string;
  readonly interceptor: RiverTypes;
  readonly component: RiverDefinition['component'];
}

type Row<Item> = (row: { item: Item; index: number }) => ReactElement | null;

/** The rivers of every list of posts, at the positions that the configuration sets. */
export function useRivers(): readonly RiverDefinition[] {
  const {
    NEW_USER_RIVER_FEED_POSITION,
    EVENT_RIVER_FEED_POSITION,
    EVENT_RIVER_FEED_POSITION_REPEAT: interval,
  } = useConfig();
  // When both have the same position, the first one is shown.
  return [
    {
      type: RiverTypes.USERS_NEW_NEARBY,
      index: (position) => position === NEW_USER_RIVER_FEED_POSITION,
      component: WelcomeRiverRenderer,
    },
    {
      type: RiverTypes.EVENTS_NEARBY,
      index: (position) =>
        position === EVENT_RIVER_FEED_POSITION || (position > 0 && interval > 0 && position % interval === 0),
      component: EventRiverSwitcher,
    },
  ];
}

/**
 * Inserts the rivers between posts. Positions are counted in posts, and no river comes after the last post. The first
 * `newerCount` posts have arrived since the list was loaded and don't count: otherwise each new post would shift the
 * rivers, and with them what the rider reads.
 */
export const injectRivers =
  (rivers: readonly RiverDefinition[], newerCount = 0) =>
  <PostRow>(posts: readonly PostRow[]): readonly (PostRow | RiverSlot)[] =>
    posts.flatMap((post, index) => {
      const position = index - newerCount;
      const river = rivers.find((candidate) => candidate.index(position));
      return river ? [slotOf(river, position), post] : post;
    });

/** By list: the first post when the list was loaded. */
const firstPosts = new Map<string, { id: string; loadedAt: number }>();

/** Counts the posts that were added above the list since the rider loaded it. */
export function countNewer(list: string, loadedAt: number, ids: readonly string[]): number {
  const known = firstPosts.get(list);
  const newerCount = known?.loadedAt === loadedAt ? ids.indexOf(known.id) : -1;
  if (newerCount >= 0) return newerCount;
  if (ids[0]) firstPosts.set(list, { id: ids[0], loadedAt });
  return 0;
}

/** Cached, so that the rows of an unchanged list stay the same objects. */
const slots = new Map<string, RiverSlot>();

function slotOf({ type, component }: RiverDefinition, position: number): RiverSlot {
  const id = `${type}_${position}`;
  const known = slots.get(id);
  if (known?.component === component) return known;
  const slot = { id, interceptor: type, component };
  slots.set(id, slot);
  return slot;
}

/** Renders the rows of a list with rivers. */
export const withRiver =
  <PostRow extends object>(
    isReady: boolean,
    feed: string,
    renderPost: Row<PostRow>,
  ): Row<PostRow | RiverSlot> =>
  ({ item, index }) => {
    if (!('interceptor' in item)) return renderPost({ item, index });
    return isReady && showsRivers(feed)
      ? createElement(item.component, { key: item.interceptor, isReady })
      : null;
  };

const mainFeeds: readonly string[] = [NamedFeeds.LOCAL, NamedFeeds.GLOBAL, NamedFeeds.FOLLOWING];

/** Whether the feed is one of the home feeds with a single source. */
export const isMainFeed = (feed: string): boolean => mainFeeds.includes(feed);

/** The one feed that shows the rivers. */
let riverFeed: string | undefined;

/**
 * The first main feed that reaches a river keeps the rivers until the application ends, so that a rider sees them in
 * one feed only.
 */
function showsRivers(feed: string): boolean {
  if (isMainFeed(feed)) riverFeed ??= feed;
  return feed === riverFeed;
}
