import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../test/render';
import { TextButton } from './buttons';
import { LoadingIcon } from './LoadingIcon';

test('two taps start the action once, and the control comes back after a failure', async () => {
  let fail = (_: Error) => {};
  const share = jest.fn(() => new Promise((_, reject) => (fail = reject)));
  renderInApp(
    <LoadingIcon onPress={share}>{(start) => <TextButton title="Share" onPress={start} />}</LoadingIcon>,
  );
  const control = screen.getByRole('button');
  act(() => {
    fireEvent.press(control);
    fireEvent.press(control);
  });
  expect(share).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('button')).toBeNull();

  await act(async () => fail(new Error('No network')));
  screen.getByRole('button');
});
