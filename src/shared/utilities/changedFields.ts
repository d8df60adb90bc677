import { checkObjectsAreEqual } from '@/store/domain/checkObjectsAreEqual';

/** The fields that differ from the record as it was when the rider started editing. */
export const changedFields = <Item extends object>(edited: Item, original: Item): Partial<Item> =>
  Object.fromEntries(
    Object.entries(edited).filter(
      ([name, value]) => !checkObjectsAreEqual(value, original[name as keyof Item]),
    ),
  ) as Partial<Item>;
