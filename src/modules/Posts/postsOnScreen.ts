import { createContext, useContext, useSyncExternalStore } from 'react';
import { createObservable } from '@/platform/observable';

interface ViewableItems {
  readonly viewableItems: readonly { readonly item: { readonly id: string } }[];
}

/**
 * Tracks which posts of a list are on the screen. Each row subscribes to its own, so that scrolling renders only
 * the rows that change.
 */
export class PostsOnScreen {
  private readonly ids = createObservable<ReadonlySet<string>>(new Set());

  /** Passed to the list as `onViewableItemsChanged`. */
  readonly update = ({ viewableItems }: ViewableItems): void => {
    this.ids.set(new Set(viewableItems.map(({ item }) => item.id)));
  };

  readonly subscribe = this.ids.subscribe;

  readonly has = (id: string): boolean => this.ids.get().has(id);
}

export const useIsOnScreen = (posts: Pick<PostsOnScreen, 'subscribe' | 'has'>, id: string): boolean =>
  useSyncExternalStore(posts.subscribe, () => posts.has(id));

/** The posts of the surrounding list of which any part is on the screen. */
export const PostsOnScreenContext = createContext<PostsOnScreen | undefined>(undefined);

/** Whether any part of the post is on the screen. Always true outside of a list. */
export const useIsPostOnScreen = (id: string): boolean =>
  useIsOnScreen(useContext(PostsOnScreenContext) ?? alwaysOnScreen, id);

const alwaysOnScreen: Pick<PostsOnScreen, 'subscribe' | 'has'> = {
  subscribe: () => () => {},
  has: () => true,
};
