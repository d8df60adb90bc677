import type { ComponentType, ReactElement } from 'react';
import type { Post } from '@/model/records';

export enum RiverTypes {
  EVENTS_NEARBY = 'events/nearby',
  USERS_NEW_NEARBY = 'users/new-nearby',
}

export interface RiverDefinition {
  readonly type: RiverTypes;
  /** Whether the river stands before the post at this place of the list. */
  readonly index: (position: number) => boolean;
  readonly component: ComponentType<{ isReady: boolean }>;
}

/** The place of a river in a list of posts. */
export interface RiverSlot {
  readonly id: string;
  readonly interceptor: RiverTypes;
  readonly component: RiverDefinition['component'];
}

type Row<Item> = (row: { item: Item; index: number }) => ReactElement | null;

export const injectRivers =
  (_rivers: readonly RiverDefinition[]) =>
  (posts: readonly Post[]): readonly (Post | RiverSlot)[] =>
    posts;

export const withRiver =
  (_isReady: boolean, _feed: string, renderPost: Row<Post>): Row<Post | RiverSlot> =>
  ({ item, index }) =>
    'interceptor' in item ? null : renderPost({ item, index });

/** The rivers of every list of posts, at the places that the configuration gives them. */
export const useRivers = (): readonly RiverDefinition[] => [];
