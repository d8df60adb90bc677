import { deployment } from './deployment';
import { createShortId } from './ids';
import { createListeners } from './listeners';
import { localNotifications } from './localNotifications';
import type { PushMessage, PushMessages } from './pushMessages';

/** The storage key of the token that this browser has created. */
const TOKEN = 'pushMessages.token';
const RECONNECT_MS = 3_000;

const messages = createListeners<[message: PushMessage]>();
let backgroundHandler: ((message: PushMessage) => Promise<void>) | null = null;
let connection: WebSocket | null = null;
let connected: Promise<void> | null = null;

/** The local services send push messages over a WebSocket, which reconnects when it breaks. */
function connect(token: string, onOpen: () => void): void {
  const socket = new WebSocket(`${deployment.localServices?.replace('http', 'ws')}/push?token=${token}`);
  connection = socket;
  socket.onopen = onOpen;
  socket.onmessage = ({ data }) => receive(JSON.parse(data));
  socket.onclose = () => {
    setTimeout(() => {
      if (connection === socket) connect(token, onOpen);
    }, RECONNECT_MS);
  };
}

function receive(message: PushMessage): void {
  if (!document.hidden) {
    messages.notify(message);
    return;
  }
  // On phones the system shows messages that arrive in the background. Here this has to be done by hand, and
  // taps go to `localNotifications`.
  const { title, body } = message.notification ?? {};
  if (title && body)
    void localNotifications.display({ title, body, channelId: 'default', data: message.data });
  void backgroundHandler?.(message);
}

export const pushMessages: PushMessages = {
  async getToken() {
    const token = localStorage.getItem(TOKEN) ?? createShortId();
    localStorage.setItem(TOKEN, token);
    // Resolves only when the socket is open, so that no message to the token is lost.
    connected ??= new Promise((resolve) => connect(token, resolve));
    await connected;
    return token;
  },
  onTokenRefresh: () => () => {},
  onMessage: messages.subscribe,
  setBackgroundHandler(handler) {
    backgroundHandler = handler;
  },
  onOpened: () => () => {},
  async deleteToken() {
    localStorage.removeItem(TOKEN);
    const closing = connection;
    connection = null;
    connected = null;
    closing?.close();
  },
};
