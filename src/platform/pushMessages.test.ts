import { pushMessages } from './pushMessages';

const mockPhone = {
  started: null as object | null,
  tap: (_message: object) => {},
  arrive: (_message: object) => {},
};

jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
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
