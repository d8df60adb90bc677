import { type RefObject, useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { type DatabaseSnapshot, databasePath } from '@/platform/realtimeDatabase';
import { VirtualList, type VirtualListHandle } from '@/platform/VirtualList';
import { TextButton } from '@/shared/components/buttons';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { useDatabasePages } from '@/shared/hooks/useDatabasePages';
import { useStableValue } from '@/shared/hooks/useStableValue';
import { useMyProfile, useMyProfileId } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { useQueuedMessages } from '../useQueuedMessages';
import { MessageBubble } from './MessageBubble';
import { ScrollToNewestButton } from './ScrollToNewestButton';
import { type KnownMessage, type MessageRow, toRows } from './toRows';
import { useMarkConversationRead } from './useMarkConversationRead';
import { useRemoveDelivered } from './useRemoveDelivered';

interface MessagesProps {
  partner: string;
  partnerName: string;
  list: RefObject<VirtualListHandle | null>;
}

/** The list of messages. It starts at the newest one; a button above the oldest loads earlier ones. */
export function Messages({ partner, partnerName, list }: MessagesProps) {
  const me = useMyProfileId();
  const queued = useStableValue(useQueuedMessages().filter((message) => message.partner === partner));
  const { data, isFromCache, isMissing, hasMore, isLoadingMore, requestNextPage, requestReset } =
    useDatabasePages<readonly KnownMessage[]>(
      {
        ref: databasePath('chats', 'conversations', me, partner),
        orderByChild: 'createdAt',
        limit: 200,
        step: 1,
        isCached: true,
      },
      keepEarlier,
    );
  const known = data ?? NO_MESSAGES;
  const rows = useStableValue(toRows(known, queued, me));

  const current = isFromCache ? undefined : data;
  useRemoveDelivered(queued, current);
  useMarkConversationRead(partner, current);

  /** The time of the newest message when the conversation was opened. Later ones are announced as new. */
  const [openedAt, setOpenedAt] = useState<number>();
  if (data && !isFromCache && openedAt === undefined) setOpenedAt(known.at(-1)?.createdAt ?? 0);
  const { username } = useMyProfile();

  const newest = known.findLast(({ userId }) => userId === partner)?._id;
  const [isScrolledUp, setIsScrolledUp] = useState(false);
  /** The partner's newest message when the rider was last scrolled to the end. */
  const [newestSeen, setNewestSeen] = useState(newest);
  if (!isScrolledUp && newestSeen !== newest) setNewestSeen(newest);

  if (!data && rows.length === 0)
    return isMissing ? <ResponseError error={null} onReload={requestReset} /> : <DatabaseLoading />;
  return (
    <View style={{ flex: 1 }}>
      <VirtualList
        ref={list}
        inverted
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          // A message that cannot be rendered is left out.
          <LocalErrorBoundary>
            <MessageBubble
              message={item}
              author={item.isMine ? username : partnerName}
              isNew={openedAt !== undefined && !item.isMine && item.createdAt > openedAt}
            />
          </LocalErrorBoundary>
        )}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
          setIsScrolledUp(contentOffset.y > layoutMeasurement.height / 2)
        }
        ListFooterComponent={
          !data || isLoadingMore ? (
            <DatabaseLoading>
              <ActivityIndicatorWithMargin />
            </DatabaseLoading>
          ) : hasMore ? (
            <TextButton size="sm" title={I18n.t('client.chat.loadEarlier')} onPress={requestNextPage} />
          ) : null
        }
        contentContainerStyle={{ flexGrow: 1, paddingVertical: spacing(1) }}
      />
      {isScrolledUp && (
        <ScrollToNewestButton
          hasNewMessages={newestSeen !== newest}
          onPress={() => {
            blockDoubleTap();
            list.current?.scrollToOffset({ offset: 0, animated: true });
          }}
        />
      )}
    </View>
  );
}

const NO_MESSAGES: readonly KnownMessage[] = [];

/** The newest messages, below the earlier ones that the rider may be reading: each new message ends the page later. */
function keepEarlier(snapshot: DatabaseSnapshot, last = NO_MESSAGES): readonly KnownMessage[] {
  const newest = orderedTransform<KnownMessage>(snapshot);
  const start = last.findIndex(({ _id }) => _id === newest[0]?._id);
  return start > 0 ? [...last.slice(0, start), ...newest] : newest;
}

const keyOf = ({ _id }: MessageRow) => _id;
