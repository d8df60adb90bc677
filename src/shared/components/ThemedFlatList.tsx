import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface ThemedFlatListProps<Item> extends FlatListProps<Item> {
  ref?: Ref<FlatList<Item>>;
}

export function ThemedFlatList<Item>({ style, ...list }: ThemedFlatListProps<Item>) {
  return <FlatList style={[{ backgroundColor: useTheme().deepBackground }, style]} {...list} />;
}
