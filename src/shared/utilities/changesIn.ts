import { isEqual } from '@/store/domain/isEqual';

/** The fields that a rider has changed since they began to edit a record. */
export const changesIn = <Item extends object>(edited: Item, begun: Item): Partial<Item> =>
  Object.fromEntries(
    Object.entries(edited).filter(([name, value]) => !isEqual(value, begun[name as keyof Item])),
  ) as Partial<Item>;
