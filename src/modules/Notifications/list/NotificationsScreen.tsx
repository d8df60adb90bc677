import { useEffect, useRef } from 'react';
import { I18n } from '@/localization';
import { TooltipKeys } from '@/model/guidance';
import type { Notification } from '@/model/records';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { VirtualList, type VirtualListHandle } from '@/platform/VirtualList';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useNow } from '@/shared/hooks/useNow';
import { useScrollToTop } from '@/shared/hooks/useScrollToTop';
import { contentStyle, useListStates } from '@/shared/lists/listStates';
import { NewItemsButton } from '@/shared/lists/NewItemsButton';
import { useServerCount } from '../UnreadNotificationsCountProvider';
import { NotificationItemWrap } from './NotificationItemWrap';
import { SectionHeader } from './SectionHeader';
import { applySections, type SectionTitle } from './sections';
import { useNotifications } from './useNotifications';
import { useOlderPages } from './useOlderPages';

/** What other riders did that concerns the rider, newest first. */
export function NotificationsScreen() {
  const { hasLoaded, error, shown, newCount, showAll, retry } = useNotifications();
  const older = useOlderPages();
  const list = useRef<VirtualListHandle>(null);
  const scrollToTop = useScrollToTop(list);
  const now = useNow(60_000);
  // Marking all as read would include new notifications that are not shown yet.
  const canMarkAll = newCount === 0 && shown.some(({ isViewed }) => !isViewed);
  const rows = applySections(shown, now, canMarkAll);

  const states = useListStates({
    hasRows: rows.length > 0,
    ...(hasLoaded
      ? { isLoading: older.isLoading, error: older.error, onLoad: older.load }
      : { isLoading: !error, error, onLoad: retry }),
    empty: <EmptyList text={I18n.t('client.emptyStates.loggedInUser.noNotificationsFound')} />,
  });

  const serverCount = useServerCount();
  useEffect(() => {
    void serverCount.refresh();
    return () => void serverCount.refresh();
  }, [serverCount]);

  function showNew() {
    showAll();
    // Waits until the list has rendered the new rows.
    requestAnimationFrame(scrollToTop);
  }

  return (
    <ThemedBackground>
      {newCount > 0 && (
        <NewItemsButton onPress={showNew}>
          {I18n.t('client.notificationsScreen.newNotifications', { count: newCount })}
        </NewItemsButton>
      )}
      <VirtualList
        ref={list}
        data={rows}
        keyExtractor={(row) => ('section' in row ? row.section : row.id)}
        renderItem={renderRow}
        initialNumToRender={15}
        onEndReachedThreshold={0.5}
        contentContainerStyle={contentStyle(rows.length > 0)}
        {...states}
      />
    </ThemedBackground>
  );
}

function renderRow({ item, index }: { item: SectionTitle | Notification; index: number }) {
  if ('section' in item) return <SectionHeader {...item} />;
  const row = <NotificationItemWrap notification={item} />;
  // The first notification, below its section's header, shows the hint. Above it are the buttons of the list.
  if (index !== 1) return row;
  return (
    <ConsumableTooltip placement="bottom" loadKey={TooltipKeys.NOTIFICATIONS_SCREEN_DELETE_NOTIFICATION}>
      {row}
    </ConsumableTooltip>
  );
}
