import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { RequestFailure } from '@/api/http';
import { reachability } from '@/api/reachability';
import { mockAppState } from '../../../test/mockAppState';
import { mockConnection } from '../../../test/mockConnection';
import { renderInApp } from '../../../test/render';
import { ResponseError } from './ResponseError';

test.each([
  [404, 'Looks like this Event no longer exists', false],
  [500, 'An unexpected problem occurred', true],
])('a response with the status %i', (status, message, isReloadable) => {
  const setConnected = mockConnection();
  const reload = jest.fn();
  const error = new RequestFailure('refused', '/events/1', undefined, { status, headers: {}, data: null });
  renderInApp(<ResponseError domain="Event" error={error} onReload={reload} />);
  fireEvent.press(screen.getByText(message));
  expect(reload).toHaveBeenCalledTimes(isReloadable ? 1 : 0);
  expect(screen.queryByText('Tap to reload') !== null).toBe(isReloadable);
  reload.mockClear();
  setConnected(false);
  expect(reload).not.toHaveBeenCalled();
  setConnected(true);
  expect(reload).toHaveBeenCalledTimes(isReloadable ? 1 : 0);
});

const createNetworkError = () => new RequestFailure('Network Error', '/events/1', 'ERR_NETWORK');

/** Each reload fails with a new error. */
function Unreachable({ onReload }: { onReload: () => void }) {
  const [error, setError] = useState(createNetworkError);
  const reload = () => {
    onReload();
    setError(createNetworkError());
  };
  return <ResponseError error={error} onReload={reload} />;
}

test('requests that fail although there is a connection are retried, less and less often', async () => {
  mockAppState();
  reachability.setCheck(async () => reachability.report(true));
  const reload = jest.fn();
  const start = Date.now();
  renderInApp(<Unreachable onReload={reload} />);
  for (const [seconds, reloads] of [
    [3, 0],
    [5, 1],
    [11, 1],
    [13, 2],
    [27, 2],
    [29, 3],
  ] as const) {
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1_000 - (Date.now() - start)));
    expect(reload).toHaveBeenCalledTimes(reloads);
  }
});
