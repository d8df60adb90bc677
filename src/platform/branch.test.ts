import { branch } from './branch';

type Report = { error?: string; params?: object };

const mockSdk = { report: (_report: Report) => {}, latest: { '~campaign': 'an earlier run' } };

jest.mock('react-native-branch', () => ({
  __esModule: true,
  default: {
    subscribe: (onReport: (report: Report) => void) => {
      mockSdk.report = onReport;
      return () => {};
    },
    getLatestReferringParams: async () => mockSdk.latest,
  },
}));

test('the first report says how Brumo was opened, and the link of an earlier run is never used for it', async () => {
  const listener = jest.fn();
  branch.subscribe(listener);
  const latest = branch.getLatestReferringParams();
  await jest.advanceTimersByTimeAsync(0);

  mockSdk.latest = { '~campaign': 'this run' };
  mockSdk.report({ params: { $canonical_url: 'a' } });
  mockSdk.report({ error: 'Warning. Session initialization already happened.' });
  mockSdk.report({ params: { $canonical_url: 'b' } });

  expect(await latest).toEqual({ '~campaign': 'this run' });
  expect(listener.mock.calls).toEqual([
    [{ error: null, params: { $canonical_url: 'a', '+rn_cached_initial_event': true } }],
    [{ error: null, params: { $canonical_url: 'b' } }],
  ]);
});
