import { useState } from 'react';

interface SeenList {
  /** All that the list has ever held, since its beginning was first seen. */
  readonly known: ReadonlySet<string>;
  /** What has come above it since its beginning was last seen. */
  readonly above: readonly string[];
}

const NONE: readonly string[] = [];
const UNSEEN: SeenList = { known: new Set(), above: NONE };

/**
 * Whether something new stands above the rows that the rider has seen. What only moved there is not new: a post that was
 * pinned, or one that is back because the server refused to delete it. The second function is for when the rider sees the
 * beginning of the list.
 */
export function useNewAbove<Item>(
  items: readonly Item[],
  keyExtractor: (item: Item) => string,
): readonly [boolean, () => void] {
  const [list, setList] = useState(() => see(UNSEEN, items.map(keyExtractor)));
  const [last, setLast] = useState(items);
  if (last !== items) {
    setLast(items);
    setList(goOn(list, items.map(keyExtractor)));
  }
  return [list.above.length > 0, () => setList((now) => see(now, items.map(keyExtractor)))];
}

const see = ({ known }: SeenList, keys: readonly string[]): SeenList => ({
  known: new Set([...known, ...keys]),
  above: NONE,
});

function goOn({ known, above }: SeenList, keys: readonly string[]): SeenList {
  const end = keys.findIndex((key) => known.has(key));
  // It was loaded anew, or is another one.
  if (end < 0) return UNSEEN;
  return {
    known: new Set([...known, ...keys]),
    above: [...keys.slice(0, end), ...above.filter((key) => keys.includes(key))],
  };
}
