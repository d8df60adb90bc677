import { createContext, use, useSyncExternalStore } from 'react';

interface Seen {
  readonly viewableItems: readonly { readonly item: { readonly id: string } }[];
}

/**
 * Which rows of a list are to be seen. Each row asks for itself: scrolling draws those anew whose answer changes, and no
 * others.
 */
export class SeenPosts {
  private ids: ReadonlySet<string> = new Set();
  private readonly listeners = new Set<() => void>();

  /** For the list's own reports. */
  readonly update = ({ viewableItems }: Seen): void => {
    this.ids = new Set(viewableItems.map(({ item }) => item.id));
    for (const listener of this.listeners) listener();
  };

  readonly listen = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  readonly has = (id: string): boolean => this.ids.has(id);
}

export const useIsSeen = (seen: Pick<SeenPosts, 'listen' | 'has'>, id: string): boolean =>
  useSyncExternalStore(seen.listen, () => seen.has(id));

/** The posts of the list around it of which any part is on the screen. */
export const PostsInSight = createContext<SeenPosts | undefined>(undefined);

/** Whether any part of the post is on the screen. One that is in no list fills the screen. */
export const useIsInSight = (id: string): boolean => useIsSeen(use(PostsInSight) ?? alwaysSeen, id);

const alwaysSeen: Pick<SeenPosts, 'listen' | 'has'> = { listen: () => () => {}, has: () => true };
