import { memo, useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Notification } from '@/model/records';
import { animate } from '@/platform/motion';
import {
  ACTION_BTN_WIDTH,
  ActionableButton,
  ActionableButtonsWrap,
} from '@/shared/components/ActionableButton';
import { SwipeRow, type SwipeRowHandle } from '@/shared/components/SwipeRow';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { UNDO_MS, useDeleteNotification } from '../useDeleteNotification';
import { NOTIFICATION_HEIGHT, NotificationItem } from './NotificationItem';
import { notificationText } from './notificationText';
import { UndoRow } from './UndoRow';

/** After this time, a row that was swiped open closes by itself. */
const OPEN_MS = 3_000;
const FADE_MS = 100;

/** A notification that can be deleted with a swipe. The rider can undo that for a moment. */
export const NotificationItemWrap = memo(({ notification }: { notification: Notification }) => {
  const { id, authorName, isViewed, isBeingDeleted = false } = notification;
  const { rowHighlighted, cardBackground } = useTheme();
  const backgroundColor = isViewed ? cardBackground : rowHighlighted;
  const remove = useDeleteNotification(id);
  const row = useRef<SwipeRowHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  // A rider may be the author of several.
  const name = [authorName, notificationText(notification)].filter(Boolean).join(' ');
  return (
    <SwipeRow
      ref={row}
      width={ACTION_BTN_WIDTH}
      onOpen={() => {
        clearTimeout(timer.current);
        timer.current = setTimeout(() => row.current?.close(), OPEN_MS);
      }}
      actions={
        <ActionableButtonsWrap style={{ backgroundColor }}>
          {isBeingDeleted ? (
            <ActionableButton
              icon={IconNames.Undo}
              label={I18n.t('client.notificationsScreen.delete.labels.undo')}
              of={name}
              onPress={() => remove(false)}
            />
          ) : (
            <ActionableButton
              icon={IconNames.Trash}
              label={I18n.t('client.notificationsScreen.delete.labels.delete')}
              of={name}
              isDestructive
              onPress={() => remove(true)}
            />
          )}
        </ActionableButtonsWrap>
      }
    >
      {isBeingDeleted ? (
        <FadingOut>
          <UndoRow strings={I18n.t('client.notificationsScreen.delete.messages.undo')} />
        </FadingOut>
      ) : (
        <NotificationItem notification={notification} backgroundColor={backgroundColor} />
      )}
    </SwipeRow>
  );
});

/** Fades while the time to undo the deletion runs out. */
function FadingOut({ children }: { children: React.ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const timer = setTimeout(() => animate(opacity, 0, FADE_MS, Easing.linear), UNDO_MS - FADE_MS);
    return () => clearTimeout(timer);
  }, [opacity]);
  return <Animated.View style={{ height: NOTIFICATION_HEIGHT, opacity }}>{children}</Animated.View>;
}
