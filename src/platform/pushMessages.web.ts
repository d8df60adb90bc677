import { deployment } from './deployment';
import { createShortId } from './ids';
import { localNotifications } from './localNotifications';
import type { PushMessage, PushMessages } from './pushMessages';

/** Where this browser keeps the token that it made for itself. */
const TOKEN = 'pushMessages.token';
const RECONNECT_MS = 3_000;

const listeners = new Set<(message: PushMessage) => void>();
let backgroundHandler: ((message: PushMessage) => Promise<void>) | null = null;
let connection: WebSocket | null = null;
let connected: Promise<void> | null = null;

/** The local services send pushes over a connection, which is taken up again whenever it breaks. */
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
    for (const listener of listeners) listener(message);
    return;
  }
  // A phone's system shows what arrives in the background; here nobody else does. A tap is heard there.
  const { title, body } = message.notification ?? {};
  if (title && body)
    void localNotifications.display({ title, body, channelId: 'default', data: message.data });
  void backgroundHandler?.(message);
}

export const pushMessages: PushMessages = {
  async getToken() {
    const token = localStorage.getItem(TOKEN) ?? createShortId();
    localStorage.setItem(TOKEN, token);
    // Whoever has the token can count on being heard under it.
    connected ??= new Promise((done) => connect(token, done));
    await connected;
    return token;
  },
  onTokenRefresh: () => () => {},
  onMessage(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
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
