import { createContext, use, useSyncExternalStore } from 'react';
import { createObservable } from '@/platform/observable';

interface Seen {
  readonly viewableItems: readonly { readonly item: { readonly id: string } }[];
}

/**
 * Tracks which rows of a list are visible. Each row subscribes to its own visibility, so that scrolling renders only
 * the rows that change.
 */
export class VisiblePosts {
  private readonly ids = createObservable<ReadonlySet<string>>(new Set());

  /** Passed to the list as `onViewableItemsChanged`. */
  readonly update = ({ viewableItems }: Seen): void => {
    this.ids.set(new Set(viewableItems.map(({ item }) => item.id)));
  };

  readonly subscribe = this.ids.subscribe;

  readonly has = (id: string): boolean => this.ids.get().has(id);
}

export const useIsVisible = (seen: Pick<VisiblePosts, 'subscribe' | 'has'>, id: string): boolean =>
  useSyncExternalStore(seen.subscribe, () => seen.has(id));

/** The posts of the surrounding list of which any part is on the screen. */
export const VisiblePostsContext = createContext<VisiblePosts | undefined>(undefined);

/** Whether any part of the post is on the screen. Always true outside of a list. */
export const useIsPostVisible = (id: string): boolean =>
  useIsVisible(use(VisiblePostsContext) ?? alwaysSeen, id);

const alwaysSeen: Pick<VisiblePosts, 'subscribe' | 'has'> = { subscribe: () => () => {}, has: () => true };
