/*
 * Builds the event's menu from a fixed list of entries, each with a condition and a handler.
 * Editing, inviting and cancelling need an open event of the rider's own, sharing needs just an
 * open one, and reporting is for the events of others, open or not. The organiser of an event that
 * isn't open therefore has no entries at all. Cancelling is the one entry with steps of its own:
 * it asks first and then runs an optimistic update.
 */
import { useNavigation } from '@react-navigation/native';
import { cancelEvent } from '@/api/events';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { DomainObjects, EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { confirm } from '@/shared/modals/confirm';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';
import { cancellationOf, ignoreIfDone } from '../optimisticUpdates';
import { useShareLink } from './useShareLink';

interface EventMenuConditions {
  isMine: boolean;
  isOpen: boolean;
}

/** Returns a function that opens the event's menu, and whether the menu has any entries. */
export function useEventMenu(event: Event, { isMine, isOpen }: EventMenuConditions) {
  const navigation = useNavigation();
  // This switch can hide the entry for the feed even while the event is open.
  const { SHARE_EVENT_TO_FEED_ENABLED } = useConfig();
  const shareLink = useShareLink(event);
  const cancel = useCancelEvent(event.id);
  const { id: eventId, ownerId, authorName } = event;
  return useDynamicActionSheet({
    cancelText: I18n.t('client.events.contextCloseText'),
    options: [
      {
        display: I18n.t('client.events.actionSheet.edit'),
        condition: isMine && isOpen,
        handler: () => navigation.navigate(SignedInRoutes.ComposeEvent, { initData: event }),
      },
      {
        display: I18n.t('client.events.actionSheet.invite'),
        condition: isMine && isOpen,
        handler: () => navigation.navigate(SignedInRoutes.EventInviteUser, { event }),
      },
      {
        display: I18n.t('client.events.shareActionSheet.link'),
        condition: isOpen,
        handler: () => void shareLink(),
      },
      {
        display: I18n.t('client.events.shareActionSheet.post'),
        condition: SHARE_EVENT_TO_FEED_ENABLED && isOpen,
        handler: () => navigation.navigate(SignedInRoutes.EventShare, { eventId }),
      },
      {
        display: I18n.t('client.events.actionSheet.cancel'),
        condition: isMine && isOpen,
        isDestructive: true,
        handler: cancel,
      },
      {
        display: I18n.t('client.events.actionSheet.report'),
        condition: !isMine,
        // The organiser's id and name go along with the event, as the rider can block the
        // organiser from the report screen.
        handler: () =>
          navigation.navigate(SignedInRoutes.Report, {
            entityType: DomainObjects.Event,
            reportedId: eventId,
            profileId: ownerId,
            username: authorName,
          }),
      },
    ],
  });
}

/**
 * Returns a function that asks the rider and then cancels the event. Its texts are looked up at
 * each call, not when the hook runs.
 */
function useCancelEvent(eventId: string): () => Promise<void> {
  const update = useOptimisticUpdate();
  const notificationBar = useNotificationBar();
  // The condition tells `ignoreIfDone` what counts as done: the event has the cancelled status
  // already.
  const send = () =>
    ignoreIfDone(cancelEvent(eventId), eventId, ({ status }) => status === EventStatus.CANCELLED);
  // `send` comes after the spread, so it would replace one from `cancellationOf`.
  const cancellation = { ...cancellationOf(eventId), send };
  return async () => {
    const texts = I18n.t('client.events.cancelAlertConfig');
    const isConfirmed = await confirm({
      title: texts.titleText,
      message: texts.titleMessage,
      cancel: texts.cancelText,
      confirm: texts.confirmText,
      isDestructive: true,
    });
    // Returns before the update starts, so a rider who backs out changes nothing in the store or
    // on the server.
    if (!isConfirmed) return;
    // The success message waits for the result of the update and is left out if that is falsy.
    if (await update(cancellation, true, I18n.t('client.errors.general')))
      notificationBar.success(I18n.t('client.events.alerts.eventCancelled'));
  };
}
