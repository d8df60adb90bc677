import { useEffect, useRef } from 'react';
import { RowList, type RowListHandle } from '@/platform/RowList';
import { databasePath } from '@/platform/realtimeDatabase';
import { orderedTransform } from '@/shared/clubs/orderedTransform';
import { CenteredXY } from '@/shared/components/layout';
import { ActivityIndicatorWithMargin, ThemedActivityIndicator } from '@/shared/components/spinners';
import { useDatabasePages } from '@/shared/hooks/useDatabasePages';
import { useKeepEqual } from '@/shared/hooks/useKeepEqual';
import { spacing } from '@/shared/theme/sizes';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { MessageBubble } from './MessageBubble';
import { outboxOf, settle } from './outbox';
import { type KnownMessage, type MessageRow, toRows } from './toRows';
import { useViewed } from './useViewed';

/** What two riders have written to each other: it opens at the newest message, and goes back as far as it is read. */
export function Messages({ partner }: { partner: string }) {
  const store = useAppStore();
  const me = useAppSelector(({ auth }) => auth.user.profile);
  const unseen = useAppSelector((state) => outboxOf(state, partner).unseen);
  const {
    data = NONE,
    isLoading,
    isOld,
    hasMore,
    requestNextPage,
  } = useDatabasePages<readonly KnownMessage[]>(
    {
      ref: databasePath('chats', 'conversations', me, partner),
      orderByChild: 'createdAt',
      limit: 200,
      isRemembered: true,
    },
    orderedTransform,
  );
  const rows = useKeepEqual(toRows(data, unseen, me));

  const isOpening = useRef(true);
  useEffect(() => {
    if (isLoading || isOld) return;
    settle(store, partner, new Set(data.map(({ _id }) => _id)), isOpening.current);
    isOpening.current = false;
  }, [store, partner, data, isLoading, isOld]);

  useViewed(partner, data.findLast(({ userId }) => userId === partner)?._id);

  const list = useRef<RowListHandle>(null);
  const lastSent = unseen.at(-1)?._id;
  useEffect(() => {
    if (lastSent) list.current?.scrollToOffset({ offset: 0 });
  }, [lastSent]);

  if (isLoading && rows.length === 0)
    return (
      <CenteredXY>
        <ThemedActivityIndicator />
      </CenteredXY>
    );
  return (
    <RowList
      ref={list}
      inverted
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderMessage}
      initialNumToRender={20}
      keyboardShouldPersistTaps="handled"
      onEndReached={hasMore ? requestNextPage : undefined}
      ListFooterComponent={hasMore ? <ActivityIndicatorWithMargin /> : null}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing(1) }}
    />
  );
}

const NONE: readonly KnownMessage[] = [];
const keyOf = ({ _id }: MessageRow) => _id;
const renderMessage = ({ item }: { item: MessageRow }) => <MessageBubble message={item} />;
