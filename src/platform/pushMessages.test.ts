import { keyValueStore } from './keyValueStore';
import { pushMessages } from './pushMessages';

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

test('each tapped message is told once, whichever way the phone tells it', async () => {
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

test('who signs in after a logout without a connection gets a token of their own, also after a restart', async () => {
  expect(await pushMessages.getToken()).toBe('token 1');
  mockPhone.isOnline = false;
  void pushMessages.deleteToken();
  await jest.advanceTimersByTimeAsync(60_000);
  const device = await keyValueStore.get('pushMessages.outdatedToken');

  await jest.isolateModulesAsync(async () => {
    const restarted = await import('./keyValueStore');
    await restarted.keyValueStore.set('pushMessages.outdatedToken', device ?? '');
    const token = (await import('./pushMessages')).pushMessages.getToken();
    await jest.advanceTimersByTimeAsync(1_000);
    mockPhone.isOnline = true;
    await jest.advanceTimersByTimeAsync(30_000);
    expect(await token).not.toBe('token 1');
  });
});
