import type { ReactElement, ReactNode } from 'react';
import type { FlatListProps } from 'react-native';

export interface LocalStateListProps<Item> extends Partial<Omit<FlatListProps<Item>, 'data' | 'renderItem'>> {
  fetchData: (
    cursor?: string,
  ) => Promise<{ readonly data: readonly Item[]; readonly nextCursor?: string | null }>;
  notFoundComponent: ReactElement;
  /** A new one loads the list anew. */
  listKey: string;
  keyExtractor: (item: Item) => string;
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
}

/** A list that lives only as long as its screen. */
export function LocalStateList<Item>(_props: LocalStateListProps<Item>): ReactNode {
  return null;
}
