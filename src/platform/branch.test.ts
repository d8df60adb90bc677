import { branch } from './branch';

type Answer = { error?: string; params?: object };

const mockSdk = { tell: (_answer: Answer) => {}, latest: { '~campaign': 'an earlier run' } };

jest.mock('react-native-branch', () => ({
  default: {
    subscribe: (listener: (answer: Answer) => void) => {
      mockSdk.tell = listener;
      return () => {};
    },
    getLatestReferringParams: async () => mockSdk.latest,
  },
}));

test('the first answer tells how Brumo was started, and an earlier run’s link is never taken for it', async () => {
  const heard = jest.fn();
  branch.subscribe(heard);
  const latest = branch.getLatestReferringParams();
  await jest.advanceTimersByTimeAsync(0);

  mockSdk.latest = { '~campaign': 'this run' };
  mockSdk.tell({ params: { $canonical_url: 'a' } });
  mockSdk.tell({ error: 'Warning. Session initialization already happened.' });
  mockSdk.tell({ params: { $canonical_url: 'b' } });

  expect(await latest).toEqual({ '~campaign': 'this run' });
  expect(heard.mock.calls).toEqual([
    [{ error: null, params: { $canonical_url: 'a', '+rn_cached_initial_event': true } }],
    [{ error: null, params: { $canonical_url: 'b' } }],
  ]);
});
