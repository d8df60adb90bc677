import { type PushMessages, pushMessages } from './pushMessages';

const OUTDATED = 'pushMessages.outdatedToken';

const mockPhone = {
  started: null as object | null,
  tap: (_message: object) => {},
  arrive: (_message: object) => {},
  token: 1,
  isOnline: true,
};

jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getToken: async () => `token ${mockPhone.token}`,
  async deleteToken() {
    if (!mockPhone.isOnline) throw new Error('SERVICE_NOT_AVAILABLE');
    mockPhone.token += 1;
  },
  getInitialNotification: async () => mockPhone.started,
  setBackgroundMessageHandler: (_messaging: object, handler: (message: object) => void) => {
    mockPhone.arrive = handler;
  },
  onNotificationOpenedApp: (_messaging: object, listener: (message: object) => void) => {
    mockPhone.tap = listener;
    return () => {};
  },
}));

test('a message without data has none, though the package gives an empty record', () => {
  const handler = jest.fn();
  pushMessages.setBackgroundHandler(handler);
  mockPhone.arrive({ data: {} });
  expect(handler).toHaveBeenCalledWith({});
});

test('each tapped message is reported once, whichever way the phone reports it', async () => {
  const opened: unknown[] = [];
  const listen = async () => {
    pushMessages.onOpened(({ data }) => opened.push(data?.route));
    await jest.advanceTimersByTimeAsync(0);
  };
  const first = { messageId: '1', data: { route: 'Post' } };
  const second = { messageId: '2', data: { route: 'Club' } };

  mockPhone.started = first;
  await listen();
  mockPhone.tap(first);
  mockPhone.tap(second);
  // Phones keep the last tap and report it to the next subscriber, such as the next rider who signs in.
  mockPhone.started = second;
  await listen();
  expect(opened).toEqual(['Post', 'Club']);
});

test.each([
  ['somebody signs in', ({ getToken }: PushMessages) => void getToken()],
  ['nobody does', ({ setBackgroundHandler }: PushMessages) => setBackgroundHandler(async () => {})],
])(
  'after a logout without a connection and a restart, the last token is deleted when %s',
  async (_, start) => {
    const last = mockPhone.token;
    mockPhone.isOnline = false;
    const stored = await run(null, async ({ deleteToken }) => {
      void deleteToken();
      await jest.advanceTimersByTimeAsync(60_000);
    });
    await run(stored, async (messages) => {
      start(messages);
      await jest.advanceTimersByTimeAsync(1_000);
      mockPhone.isOnline = true;
      await jest.advanceTimersByTimeAsync(30_000);
    });
    expect(mockPhone.token).toBe(last + 1);
  },
);

test('a phone without free space deletes the token all the same', async () => {
  const last = mockPhone.token;
  await run(null, async ({ deleteToken }) => {
    const { keyValueStore } = await import('./keyValueStore');
    jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('database or disk is full'));
    await deleteToken();
  });
  expect(mockPhone.token).toBe(last + 1);
});

/** One run of the application, from its start to its end. Resolves with what it has stored. */
async function run(stored: string | null, use: (messages: PushMessages) => Promise<void>) {
  let left: string | null = null;
  await jest.isolateModulesAsync(async () => {
    const { keyValueStore } = await import('./keyValueStore');
    if (stored) await keyValueStore.set(OUTDATED, stored);
    await use((await import('./pushMessages')).pushMessages);
    left = await keyValueStore.get(OUTDATED);
  });
  jest.clearAllTimers();
  return left;
}
