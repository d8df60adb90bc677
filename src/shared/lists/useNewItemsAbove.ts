import { useState } from 'react';

interface SeenList {
  /** All keys that the list has contained since the rider first saw its top. */
  readonly known: ReadonlySet<string>;
  /** The keys added at the top since the rider last saw it. */
  readonly above: readonly string[];
}

const NONE: readonly string[] = [];
const EMPTY: SeenList = { known: new Set(), above: NONE };

/**
 * Whether items were added above those that the rider has seen. Items that only moved there don't count: a post that
 * was pinned, or one that reappears because its deletion failed. Call the second function when the rider sees the top
 * of the list.
 */
export function useNewItemsAbove<Item>(
  items: readonly Item[],
  keyExtractor: (item: Item) => string,
): readonly [boolean, () => void] {
  const [list, setList] = useState(() => markSeen(EMPTY, items.map(keyExtractor)));
  const [last, setLast] = useState(items);
  if (last !== items) {
    setLast(items);
    setList(addKeys(list, items.map(keyExtractor)));
  }
  return [list.above.length > 0, () => setList((current) => markSeen(current, items.map(keyExtractor)))];
}

const markSeen = ({ known }: SeenList, keys: readonly string[]): SeenList => ({
  known: new Set([...known, ...keys]),
  above: NONE,
});

function addKeys({ known, above }: SeenList, keys: readonly string[]): SeenList {
  const end = keys.findIndex((key) => known.has(key));
  // No key is known: the list was reloaded, or it is another one.
  if (end < 0) return EMPTY;
  return {
    known: new Set([...known, ...keys]),
    above: [...keys.slice(0, end), ...above.filter((key) => keys.includes(key))],
  };
}
