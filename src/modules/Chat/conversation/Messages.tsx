import { type RefObject, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { holdTouches } from '@/platform/arrival';
import { RowList, type RowListHandle } from '@/platform/RowList';
import { databasePath } from '@/platform/realtimeDatabase';
import { DatabaseWaiting } from '@/shared/components/DatabaseWaiting';
import { Optional } from '@/shared/components/Optional';
import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { useDatabasePages } from '@/shared/hooks/useDatabasePages';
import { useKeepEqual } from '@/shared/hooks/useKeepEqual';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { MessageBubble } from './MessageBubble';
import { outboxOf, settle } from './outbox';
import { ToNewest } from './ToNewest';
import { type KnownMessage, type MessageRow, toRows } from './toRows';
import { useViewed } from './useViewed';

interface MessagesProps {
  partner: string;
  partnerName: string;
  list: RefObject<RowListHandle | null>;
}

/** What two riders have written to each other: it opens at the newest message, and goes back as far as it is read. */
export function Messages({ partner, partnerName, list }: MessagesProps) {
  const store = useAppStore();
  const me = useAppSelector(({ auth }) => auth.user.profile);
  const unseen = useAppSelector((state) => outboxOf(state, partner).unseen);
  const { data, isOld, isMissing, hasMore, requestNextPage, requestReset } = useDatabasePages<
    readonly KnownMessage[]
  >(
    {
      ref: databasePath('chats', 'conversations', me, partner),
      orderByChild: 'createdAt',
      limit: 200,
      isRemembered: true,
    },
    orderedTransform,
  );
  const known = data ?? NONE;
  const rows = useKeepEqual(toRows(known, unseen, me));

  const isOpening = useRef(true);
  useEffect(() => {
    if (!data || isOld) return;
    settle(store, partner, new Set(data.map(({ _id }) => _id)), isOpening.current);
    isOpening.current = false;
  }, [store, partner, data, isOld]);
  useViewed(partner, known.findLast(({ userId }) => userId === partner)?._id);

  /** When the last message was written that was there at the opening. */
  const [openedAt, setOpenedAt] = useState<number>();
  if (data && !isOld && openedAt === undefined) setOpenedAt(known.at(-1)?.createdAt ?? 0);
  const { username } = useMyProfile();

  const [isBack, setIsBack] = useState(false);
  const newest = rows[0]?._id;
  /** The newest message when the rider was there last. */
  const [seen, setSeen] = useState(newest);
  if (!isBack && seen !== newest) setSeen(newest);

  if (!data && rows.length === 0)
    return isMissing ? <ResponseError error={null} onReload={requestReset} /> : <DatabaseWaiting />;
  return (
    <View style={{ flex: 1 }}>
      <RowList
        ref={list}
        inverted
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          // One that cannot be drawn is left out.
          <Optional>
            <MessageBubble
              message={item}
              author={item.isMine ? username : partnerName}
              isNews={openedAt !== undefined && !item.isMine && item.createdAt > openedAt}
            />
          </Optional>
        )}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
          setIsBack(contentOffset.y > layoutMeasurement.height / 2)
        }
        onEndReached={hasMore ? requestNextPage : undefined}
        ListFooterComponent={hasMore ? <ActivityIndicatorWithMargin /> : null}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing(1) }}
      />
      {isBack && (
        <ToNewest
          hasNews={seen !== newest}
          onPress={() => {
            holdTouches();
            list.current?.scrollToOffset({ offset: 0, animated: true });
          }}
        />
      )}
    </View>
  );
}

const NONE: readonly KnownMessage[] = [];
const keyOf = ({ _id }: MessageRow) => _id;
