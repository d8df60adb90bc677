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
])('an answer of %i', (status, message, mayHelp) => {
  const connect = mockConnection();
  const reload = jest.fn();
  const error = new RequestFailure('refused', '/events/1', undefined, { status, headers: {}, data: null });
  renderInApp(<ResponseError domain="Event" error={error} onReload={reload} />);
  fireEvent.press(screen.getByText(message));
  expect(reload).toHaveBeenCalledTimes(mayHelp ? 1 : 0);
  expect(screen.queryByText('Tap to reload') !== null).toBe(mayHelp);
  reload.mockClear();
  connect(false);
  expect(reload).not.toHaveBeenCalled();
  connect(true);
  expect(reload).toHaveBeenCalledTimes(mayHelp ? 1 : 0);
});

const unanswered = () => new RequestFailure('Network Error', '/events/1', 'ERR_NETWORK');

/** Each reload fails with a new error. */
function Unreached({ onReload }: { onReload: () => void }) {
  const [error, setError] = useState(unanswered);
  const reload = () => {
    onReload();
    setError(unanswered());
  };
  return <ResponseError error={error} onReload={reload} />;
}

test('where nothing gets through although there is a connection, it is tried again, less and less often', async () => {
  mockAppState();
  reachability.setCheck(async () => reachability.report(true));
  const reload = jest.fn();
  const begun = Date.now();
  renderInApp(<Unreached onReload={reload} />);
  for (const [seconds, tries] of [
    [3, 0],
    [5, 1],
    [11, 1],
    [13, 2],
    [27, 2],
    [29, 3],
  ] as const) {
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1_000 - (Date.now() - begun)));
    expect(reload).toHaveBeenCalledTimes(tries);
  }
});
