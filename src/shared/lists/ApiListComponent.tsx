import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { VirtualList, type VirtualListHandle, type VirtualListProps } from '@/platform/VirtualList';
import { ThemedRefreshControl } from '@/shared/components/spinners';
import { BufferedFeed } from './BufferedFeed';
import { listStyles, useListStates } from './listStates';

type ListInputs<Item> = Omit<
  VirtualListProps<Item>,
  'data' | 'ref' | 'refreshControl' | keyof ReturnType<typeof useListStates>
>;

export interface ApiListProps<Item>
  extends ListInputs<Item>,
    Pick<Parameters<typeof useListStates>[0], 'error' | 'onLoad' | 'empty' | 'waiting'> {
  items: readonly Item[];
  listRef: Ref<VirtualListHandle>;
  loading: boolean;
  refreshing: boolean;
  /** Without it nobody can pull the list down. */
  onRefresh?: () => void;
  /** How much of the list's head lies behind something else: what turns while it loads stands below that. */
  coveredHeight?: number;
  isActive: boolean;
  /** Shows the newer items that wait. Without it nobody looks for any. */
  addBuffer?: () => void;
  fetchBuffer: () => void;
  hasNewItems: boolean;
  bufferBtnText?: string;
  /** Milliseconds between two looks. */
  frequency?: number;
  /** Changes with the list. */
  feed: unknown;
}

/** A list with all that stands in it before, after and in place of its rows. */
export function ApiListComponent<Item>({
  items,
  listRef,
  loading,
  error,
  onLoad,
  empty,
  waiting,
  refreshing,
  onRefresh,
  coveredHeight,
  isActive,
  addBuffer,
  fetchBuffer,
  hasNewItems,
  bufferBtnText = '',
  frequency,
  feed,
  inverted,
  contentContainerStyle,
  ...list
}: ApiListProps<Item>) {
  const hasItems = items.length > 0;
  const states = useListStates({ hasRows: hasItems, isLoading: loading, error, onLoad, empty, waiting });
  const isPullable = Boolean(onRefresh) && !list.horizontal;
  return (
    <View style={list.horizontal ? undefined : styles.frame}>
      {isActive && addBuffer && (
        <BufferedFeed
          fetchLatest={fetchBuffer}
          frequency={frequency}
          feed={feed}
          hasNewItems={hasNewItems}
          text={bufferBtnText}
          onPress={addBuffer}
        />
      )}
      <VirtualList
        ref={listRef}
        data={items}
        // What stands in place of rows would stand on its head.
        inverted={inverted && hasItems}
        initialNumToRender={4}
        windowSize={7}
        onEndReachedThreshold={2}
        scrollEnabled={!refreshing}
        refreshControl={
          isPullable ? (
            <ThemedRefreshControl
              refreshing={refreshing}
              onRefresh={onRefresh}
              progressViewOffset={coveredHeight}
            />
          ) : undefined
        }
        contentContainerStyle={[listStyles.content, contentContainerStyle]}
        {...list}
        {...states}
        onEndReached={isActive ? states.onEndReached : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
