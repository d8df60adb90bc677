import { act, renderHook } from '@testing-library/react-native';
import { RequestFailure } from '@/api/http';
import { allowLogged } from '../../../test/logged';
import { mockAppState } from '../../../test/mockAppState';
import { mockConnection } from '../../../test/mockConnection';
import { useToForeground } from './useAppState';
import { useFetch } from './useFetch';
import { useInterval } from './useInterval';
import { useOnce } from './useOnce';
import { useResponseError } from './useResponseError';
import { useTimeout } from './useTimeout';

test('a return to the foreground is reported in exactly one render', () => {
  const setAppState = mockAppState();
  const renders: boolean[] = [];
  const { rerender } = renderHook(() => renders.push(useToForeground()));
  const returns = () => renders.splice(0).filter(Boolean).length;

  rerender({});
  expect(returns()).toBe(0);
  for (const away of ['background', 'inactive'] as const) {
    setAppState(away);
    setAppState('active');
    rerender({});
    expect(returns()).toBe(1);
  }
});

describe('a timer', () => {
  interface Timer {
    readonly callback: () => void;
    readonly delay: number | null;
    readonly subject?: string;
  }
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const [first, second] = [jest.fn(), jest.fn()];
  beforeEach(jest.clearAllMocks);

  test('calls the latest callback without a restart', () => {
    const { rerender, unmount } = renderHook(
      ({ callback, delay }: Timer) => useInterval(callback, delay, true),
      {
        initialProps: { callback: first, delay: 1_000 },
      },
    );
    expect(first).toHaveBeenCalledTimes(1);
    pass(900);
    rerender({ callback: second, delay: 1_000 });
    pass(1_100);
    expect(second).toHaveBeenCalledTimes(2);
    rerender({ callback: second, delay: null });
    pass(5_000);
    rerender({ callback: second, delay: 500 });
    pass(500);
    unmount();
    pass(5_000);
    expect([first, second].map(({ mock }) => mock.calls.length)).toEqual([1, 3]);
  });

  test('that runs once restarts when a dependency changes', () => {
    const { rerender } = renderHook(
      ({ callback, delay, subject }: Timer) => useTimeout(callback, delay, false, [subject]),
      { initialProps: { callback: first, delay: 1_000, subject: 'a' } },
    );
    pass(900);
    rerender({ callback: first, delay: 1_000, subject: 'b' });
    pass(900);
    expect(first).not.toHaveBeenCalled();
    pass(10_000);
    expect(first).toHaveBeenCalledTimes(1);
  });
});

test('a failed request is sent again once when the connection is back', async () => {
  allowLogged('Network Error');
  const setConnected = mockConnection();
  const request = jest.fn<Promise<string>, []>().mockRejectedValueOnce(offline).mockResolvedValue('found');
  const { result } = renderHook(() => useFetch('7', request, () => {}));
  await act(async () => {});
  expect(result.current).toMatchObject({ loading: false, error: offline });
  setConnected(false);
  expect(request).toHaveBeenCalledTimes(1);
  setConnected(true);
  await act(async () => {});
  expect(result.current).toMatchObject({ loading: false, error: null });
  setConnected(false);
  setConnected(true);
  expect(request).toHaveBeenCalledTimes(2);
});

test('only the first call goes through', () => {
  const open = jest.fn();
  const { result, rerender } = renderHook(() => useOnce(open));
  for (const id of ['a', 'b', 'c']) {
    result.current(id);
    rerender({});
  }
  expect(open.mock.calls).toEqual([['a']]);
});

const refused = (status: number, message = '') =>
  new RequestFailure('refused', '/posts/1', undefined, {
    status,
    headers: { 'x-user-error-message': message },
    data: {},
  });

const offline = new RequestFailure('Network Error', '/posts/1', 'ERR_NETWORK');
const timeout = new RequestFailure('timeout of 15000ms exceeded', '/posts/1', 'ECONNABORTED');

test.each([
  ['access is denied', refused(403), "You don't have permission to access this Post", false],
  ['the record is gone', refused(404), 'Looks like this Post no longer exists', false],
  ['the server fails', refused(500), 'An unexpected problem occurred', true],
  ['the server sends a message', refused(404, 'Ada hid it'), 'Ada hid it', false],
  ['there is no response', timeout, 'No connection to Brumo', true],
  ['there is no connection', offline, 'No connection to Brumo', true],
  ['anything else happens', undefined, 'An unexpected problem occurred', true],
])('when %s, the rider sees why', (_, error, message, isRecoverable) => {
  const { result } = renderHook(() => useResponseError('Post'));
  expect(result.current(error)).toEqual({ message, isRecoverable });
});
