import { requireNativeModule } from 'expo';
import { Platform } from 'react-native';
import { keyValueStore } from './keyValueStore';

export interface LocalNotification {
  readonly title: string;
  readonly body: string;
  /** The channel whose settings on Android apply to it. */
  readonly channelId: string;
  /** Given to the listeners of `onTap`. */
  readonly data?: Readonly<Record<string, string>>;
}

export interface LocalNotifications {
  /** Does nothing when the channel exists, and nothing on systems without channels. */
  createChannel(channel: { id: string; name: string }): Promise<void>;
  /** Shows a notification at once, whether the application is in front or not. */
  display(notification: LocalNotification): Promise<void>;
  cancelAllDisplayed(): Promise<void>;
  /**
   * Hears the data of each tapped notification, also of the one that started the application. Push messages are
   * not among them. Returns what ends the listening.
   */
  onTap(listener: (data: Readonly<Record<string, string>>) => void): () => void;
  /** The number on the application's icon. */
  getBadgeCount(): Promise<number>;
  setBadgeCount(count: number): Promise<void>;
  incrementBadgeCount(): Promise<void>;
}

type ExpoNotifications = typeof import('expo-notifications');

let sdk: ExpoNotifications | undefined;

/** The package is large, and looks for its native part as soon as it is imported. */
function load(): ExpoNotifications {
  if (!sdk) {
    sdk = require('expo-notifications') as ExpoNotifications;
    sdk.setNotificationHandler({ handleNotification });
  }
  return sdk;
}

/** While the application is in front, systems show only what they are told to. Push messages the features show. */
async function handleNotification({ request }: { request: { trigger: unknown } }) {
  const isShown = !isPush(request.trigger);
  return {
    shouldShowBanner: isShown,
    shouldShowList: isShown,
    shouldPlaySound: false,
    shouldSetBadge: false,
  };
}

const isPush = (trigger: unknown) =>
  typeof trigger === 'object' && trigger !== null && 'type' in trigger && trigger.type === 'push';

/** `modules/badge`: Brumo's own for Android. */
interface BadgeModule {
  setCount(count: number): Promise<unknown>;
}

/** Changes of the badge wait for each other: two push messages at once count as two. */
let badge: Promise<unknown> = Promise.resolve();

function changeBadge(next: (count: number) => number): Promise<void> {
  const change = badge.then(async () => {
    const count = next(await getBadgeCount());
    if (Platform.OS === 'android') {
      await requireNativeModule<BadgeModule>('Badge').setCount(count);
      await keyValueStore.set(ANDROID_BADGE, String(count));
    } else await load().setBadgeCountAsync(count);
  });
  badge = change.catch(() => {});
  return change;
}

/** Android cannot be asked, and a push message may start the application anew: the number is kept here. */
const ANDROID_BADGE = 'localNotifications.badge';

async function getBadgeCount(): Promise<number> {
  if (Platform.OS !== 'android') return load().getBadgeCountAsync();
  return Number(await keyValueStore.get(ANDROID_BADGE));
}

export const localNotifications: LocalNotifications = {
  async createChannel({ id, name }) {
    const { AndroidImportance, setNotificationChannelAsync } = load();
    await setNotificationChannelAsync(id, { name, importance: AndroidImportance.DEFAULT });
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
    const hear = (response: ReturnType<ExpoNotifications['getLastNotificationResponse']>) => {
      if (!response) return;
      // The system keeps the last tap, and would tell it again to the next one who listens.
      clearLastNotificationResponse();
      const { content, trigger } = response.notification.request;
      if (!isPush(trigger)) listener(content.data as Record<string, string>);
    };
    const subscription = addNotificationResponseReceivedListener(hear);
    hear(load().getLastNotificationResponse());
    return () => subscription.remove();
  },
  getBadgeCount,
  setBadgeCount: (count) => changeBadge(() => count),
  incrementBadgeCount: () => changeBadge((count) => count + 1),
};
