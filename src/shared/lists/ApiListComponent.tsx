import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { VirtualList, type VirtualListHandle, type VirtualListProps } from '@/platform/VirtualList';
import { ThemedRefreshControl } from '@/shared/components/spinners';
import { BufferedFeed } from './BufferedFeed';
import { contentStyle, useListStates } from './listStates';

type ListInputs<Item> = Omit<
  VirtualListProps<Item>,
  'data' | 'ref' | 'refreshControl' | keyof ReturnType<typeof useListStates>
>;

interface ApiListProps<Item>
  extends ListInputs<Item>,
    Pick<Parameters<typeof useListStates>[0], 'error' | 'onLoad' | 'empty'> {
  items: readonly Item[];
  listRef: Ref<VirtualListHandle>;
  loading: boolean;
  refreshing: boolean;
  /** Enables pull-to-refresh. */
  onRefresh?: () => void;
  /** The height at the top of the list that something else covers. The refresh spinner is shown below it. */
  coveredHeight?: number;
  isActive: boolean;
  /** Shows the buffered newer items. Without it the list doesn't poll for any. */
  addBuffer?: () => void;
  fetchBuffer: () => void;
  hasNewItems: boolean;
  bufferBtnText?: string;
  /** The polling interval in milliseconds. */
  frequency?: number;
  /** The list's state: polling restarts when it changes. */
  feed: unknown;
}

/** A list with its header, footer, loading, empty and error states, and the button for newer items. */
export function ApiListComponent<Item>({
  items,
  listRef,
  loading,
  error,
  onLoad,
  empty,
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
  const states = useListStates({ hasRows: hasItems, isLoading: loading, error, onLoad, empty });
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
        // An inverted list would show the empty state upside down.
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
        contentContainerStyle={[contentStyle(hasItems), contentContainerStyle]}
        {...list}
        {...states}
        onEndReached={isActive ? states.onEndReached : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
