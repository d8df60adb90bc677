import { fireEvent, screen } from '@testing-library/react-native';
import { RequestFailure } from '@/api/http';
import { renderInApp } from '../../../test/render';
import { stageConnection } from '../../../test/stageConnection';
import { ResponseError } from './ResponseError';

test.each([
  [404, 'Looks like this Event no longer exists', false],
  [500, 'An unexpected problem occurred', true],
])('an answer of %i', (status, message, mayHelp) => {
  const connect = stageConnection();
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
