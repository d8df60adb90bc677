import type { RemoteMessage } from '@react-native-firebase/messaging';
import { delay } from './delay';
import { keyValueStore } from './keyValueStore';
import { whenConnected } from './whenConnected';

export interface PushMessage {
  readonly data?: Readonly<Record<string, string>>;
  readonly notification?: { readonly title?: string; readonly body?: string };
}

type Unsubscribe = () => void;

/** Push messages to this device. `permissions` tells whether they may be shown. */
export interface PushMessages {
  /** The token that addresses this device. If `deleteToken` was called, waits until the old one is deleted. */
  getToken(): Promise<string>;
  /** Called when a new token replaces the old one. */
  onTokenRefresh(listener: (token: string) => void): Unsubscribe;
  /** Called for messages that arrive in the foreground, which the system doesn't show. */
  onMessage(listener: (message: PushMessage) => void): Unsubscribe;
  /**
   * Handles messages that arrive in the background, which the system shows by itself. Set the handler while
   * the bundle starts: a phone may launch the application without a screen, just for a message.
   */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void;
  /** Called for each message that the rider taps, including the one that launched the application. */
  onOpened(listener: (message: PushMessage) => void): Unsubscribe;
  /**
   * Unregisters the device. It gets no messages until it has a new token. Without a connection it resolves when there
   * is one again; if the application ends before that, it happens after the next start.
   */
  deleteToken(): Promise<void>;
}

/** Loaded on first use: the package needs its native part as soon as it is imported, and tests have none. */
function load() {
  const sdk =
    require('@react-native-firebase/messaging') as typeof import('@react-native-firebase/messaging');
  return { ...sdk, messaging: sdk.getMessaging() };
}

/**
 * The id of the last opened message. The package may report a tap twice: as an event and as the initial
 * notification.
 */
let lastOpened: string | undefined;

/** The storage key that is set from the call of `deleteToken` until the token is deleted. */
const OUTDATED = 'pushMessages.outdatedToken';
/** The same in memory: a phone without free space refuses to store it. */
let isOutdated = false;
const RETRY_MS = 30_000;

let deletion: Promise<void> | undefined;

/** Deletes the token of the last rider. Otherwise the next one would get the same, and with it their messages. */
function deleteOutdatedToken(): Promise<void> {
  deletion ??= tryToDelete().finally(() => {
    deletion = undefined;
  });
  return deletion;
}

/** Not `withRetries`: another `deleteToken` may be called before this one is done. */
async function tryToDelete(): Promise<void> {
  while (isOutdated || (await keyValueStore.get(OUTDATED))) {
    const { deleteToken, messaging } = load();
    try {
      await deleteToken(messaging);
      isOutdated = false;
      await keyValueStore.remove(OUTDATED);
    } catch {
      await delay(RETRY_MS);
      await whenConnected();
    }
  }
}

export const pushMessages: PushMessages = {
  async getToken() {
    await deleteOutdatedToken();
    const { getToken, messaging } = load();
    return getToken(messaging);
  },
  onTokenRefresh(listener) {
    const { onTokenRefresh, messaging } = load();
    return onTokenRefresh(messaging, listener);
  },
  onMessage(listener) {
    const { onMessage, messaging } = load();
    return onMessage(messaging, (message) => listener(toPushMessage(message)));
  },
  setBackgroundHandler(handler) {
    const { setBackgroundMessageHandler, messaging } = load();
    setBackgroundMessageHandler(messaging, async (message) => {
      await handler(toPushMessage(message));
      // The message may be for a rider who has signed out without a connection.
      await deleteOutdatedToken();
    });
    // The same after a restart: iPhones show messages without a call of the handler. If this fails, `getToken` tries again.
    deleteOutdatedToken().catch(() => {});
  },
  onOpened(listener) {
    const { getInitialNotification, onNotificationOpenedApp, messaging } = load();
    const handleOpened = (message: RemoteMessage | null) => {
      if (!message?.messageId || message.messageId === lastOpened) return;
      lastOpened = message.messageId;
      listener(toPushMessage(message));
    };
    void getInitialNotification(messaging).then(handleOpened);
    return onNotificationOpenedApp(messaging, handleOpened);
  },
  async deleteToken() {
    isOutdated = true;
    await keyValueStore.set(OUTDATED, 'true').catch(() => {});
    await deleteOutdatedToken();
  },
};

function toPushMessage({ data, notification }: RemoteMessage): PushMessage {
  return {
    // The package returns an empty record for messages without data.
    data: data && Object.keys(data).length > 0 ? (data as PushMessage['data']) : undefined,
    notification: notification && { title: notification.title, body: notification.body },
  };
}
