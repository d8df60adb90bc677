import type { RemoteMessage } from '@react-native-firebase/messaging';

export interface PushMessage {
  readonly data?: Readonly<Record<string, string>>;
  readonly notification?: { readonly title?: string; readonly body?: string };
}

type Unsubscribe = () => void;

/** Messages that the services send to this device. Whether they may be shown is a matter of `permissions`. */
export interface PushMessages {
  /** By this token the services know the device. */
  getToken(): Promise<string>;
  /** Hears of a new token that takes the old one's place. */
  onTokenRefresh(listener: (token: string) => void): Unsubscribe;
  /** Hears the messages that arrive while the application is in front. The system does not show them. */
  onMessage(listener: (message: PushMessage) => void): Unsubscribe;
  /**
   * Takes the messages that arrive while it is not. The system shows them by itself. To be set as the bundle
   * starts: a phone may start the application for this alone, without a screen.
   */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void;
  /** Hears each message by whose tap the rider comes to the application, also the one that started it. */
  onOpened(listener: (message: PushMessage) => void): Unsubscribe;
  /** Unregisters the device: nothing more reaches it until it has a new token. */
  deleteToken(): Promise<void>;
}

/** The package looks for its native part as soon as it is imported, which tests do not have. */
function load() {
  const sdk =
    require('@react-native-firebase/messaging') as typeof import('@react-native-firebase/messaging');
  return { ...sdk, messaging: sdk.getMessaging() };
}

/** The message that was opened last. The package tells a tap twice: as an event, and to whoever asks for the first one. */
let lastOpened: string | undefined;

/** On a slow network an old token may still be on its way out when the next rider asks for a new one. */
let deletion: Promise<void> = Promise.resolve();

export const pushMessages: PushMessages = {
  async getToken() {
    const { getToken, messaging } = load();
    // Whoever deletes hears of a failure.
    await deletion.catch(() => {});
    return getToken(messaging);
  },
  onTokenRefresh(listener) {
    const { onTokenRefresh, messaging } = load();
    return onTokenRefresh(messaging, listener);
  },
  onMessage(listener) {
    const { onMessage, messaging } = load();
    return onMessage(messaging, (message) => listener(read(message)));
  },
  setBackgroundHandler(handler) {
    const { setBackgroundMessageHandler, messaging } = load();
    setBackgroundMessageHandler(messaging, (message) => handler(read(message)));
  },
  onOpened(listener) {
    const { getInitialNotification, onNotificationOpenedApp, messaging } = load();
    const hear = (message: RemoteMessage | null) => {
      if (!message?.messageId || message.messageId === lastOpened) return;
      lastOpened = message.messageId;
      listener(read(message));
    };
    void getInitialNotification(messaging).then(hear);
    return onNotificationOpenedApp(messaging, hear);
  },
  deleteToken() {
    const { deleteToken, messaging } = load();
    deletion = deleteToken(messaging);
    return deletion;
  },
};

function read({ data, notification }: RemoteMessage): PushMessage {
  return {
    // The package gives a record also where the message has none.
    data: data && Object.keys(data).length > 0 ? (data as PushMessage['data']) : undefined,
    notification: notification && { title: notification.title, body: notification.body },
  };
}
