import { requireNativeModule } from 'expo';
import { Platform } from 'react-native';
import { keyValueStore } from './keyValueStore';

interface LocalNotification {
  readonly title: string;
  readonly body: string;
  /** The Android notification channel. */
  readonly channelId: string;
  /** Given to the listeners of `onTap`. */
  readonly data?: Readonly<Record<string, string>>;
}

export interface LocalNotifications {
  /** Does nothing if the channel exists or the system has no channels. */
  createChannel(channel: { id: string; name: string }): Promise<void>;
  /** Shows a notification at once, also while the application is in the foreground. */
  display(notification: LocalNotification): Promise<void>;
  cancelAllDisplayed(): Promise<void>;
  /**
   * Called with the data of each tapped notification, including the one that launched the application, but
   * not for push messages. Returns the unsubscribe function.
   */
  onTap(listener: (data: Readonly<Record<string, string>>) => void): () => void;
  /** The number on the application's icon. */
  getBadgeCount(): Promise<number>;
  setBadgeCount(count: number): Promise<void>;
  incrementBadgeCount(): Promise<void>;
}

type ExpoNotifications = typeof import('expo-notifications');

let sdk: ExpoNotifications | undefined;

/** Loaded on first use: the package is large and needs its native part as soon as it is imported. */
function load(): ExpoNotifications {
  if (!sdk) {
    sdk = require('expo-notifications') as ExpoNotifications;
    sdk.setNotificationHandler({ handleNotification });
  }
  return sdk;
}

/**
 * In the foreground, only local notifications are shown by the system. Push messages are shown by the
 * features.
 */
async function handleNotification({ request }: { request: { trigger: unknown } }) {
  const isShown = !isPush(request.trigger);
  return {
    shouldShowBanner: isShown,
    shouldShowList: isShown,
    // Without it Android treats the notification as silent, and shows no banner either.
    shouldPlaySound: isShown,
    shouldSetBadge: false,
  };
}

const isPush = (trigger: unknown) =>
  typeof trigger === 'object' && trigger !== null && 'type' in trigger && trigger.type === 'push';

/** Brumo's own native module for Android, in `modules/badge`. */
interface BadgeModule {
  setCount(count: number): Promise<unknown>;
}

/** Runs the changes one after the other, so that two push messages at the same time count as two. */
let lastBadgeChange: Promise<unknown> = Promise.resolve();

function changeBadge(next: (count: number) => number): Promise<void> {
  const change = lastBadgeChange.then(async () => {
    const count = next(await getBadgeCount());
    if (Platform.OS === 'android') {
      await requireNativeModule<BadgeModule>('Badge').setCount(count);
      await keyValueStore.set(ANDROID_BADGE, String(count));
    } else await load().setBadgeCountAsync(count);
  });
  lastBadgeChange = change.catch(() => {});
  return change;
}

/** The key of the stored count: Android can't report it, and a push message may launch the application. */
const ANDROID_BADGE = 'localNotifications.badge';

async function getBadgeCount(): Promise<number> {
  if (Platform.OS !== 'android') return load().getBadgeCountAsync();
  return Number(await keyValueStore.get(ANDROID_BADGE));
}

export const localNotifications: LocalNotifications = {
  async createChannel({ id, name }) {
    const { AndroidImportance, setNotificationChannelAsync } = load();
    // With a lower importance, no notification would appear as a banner. It can't be raised later.
    await setNotificationChannelAsync(id, {
      name,
      importance: AndroidImportance.HIGH,
      enableVibrate: true,
    });
  },
  async display({ title, body, channelId, data }) {
    await load().scheduleNotificationAsync({
      content: { title, body, data: { ...data } },
      trigger: Platform.OS === 'android' ? { channelId } : null,
    });
  },
  cancelAllDisplayed: async () => load().dismissAllNotificationsAsync(),
  onTap(listener) {
    const { addNotificationResponseReceivedListener, clearLastNotificationResponse } = load();
    const handleResponse = (response: ReturnType<ExpoNotifications['getLastNotificationResponse']>) => {
      if (!response) return;
      // Otherwise the system would report the same tap to the next subscriber.
      clearLastNotificationResponse();
      const { content, trigger } = response.notification.request;
      if (!isPush(trigger)) listener(content.data as Record<string, string>);
    };
    const subscription = addNotificationResponseReceivedListener(handleResponse);
    handleResponse(load().getLastNotificationResponse());
    return () => subscription.remove();
  },
  getBadgeCount,
  setBadgeCount: (count) => changeBadge(() => count),
  incrementBadgeCount: () => changeBadge((count) => count + 1),
};
