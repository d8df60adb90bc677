import type { DatabaseSnapshot } from '@/platform/realtimeDatabase';

/** The records of a list in the requested order, each with its key as `_id`. */
export const orderedTransform = <Item extends { readonly _id: string }>({
  children,
}: DatabaseSnapshot): readonly Item[] =>
  children.map(({ key, value }) => ({ _id: key, ...(value as Omit<Item, '_id'>) }) as Item);
