/*
 * Tests the dialog host together with the queue, the alerts for browsers and the sheets. Each test
 * mounts a host, opens dialogs through the public functions and answers them by a press, Escape or
 * a tap outside. The queue belongs to the module and outlives a test, so each test has to leave it
 * empty.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withModals } from '../../../test/withModals';
import { showAlert } from '../alerts.web';
import { onBackPress } from '../backButton';
import { DialogHost } from './DialogHost';
import { openSheetDialog } from './SheetDialog';

jest.mock('../backButton', () => ({ onBackPress: jest.fn(() => () => {}) }));

/**
 * Escape arrives through the mocked `onBackPress`: this calls the handler that was registered
 * last, which is the open modal's.
 */
const pressEscape = () => act(async () => void jest.mocked(onBackPress).mock.lastCall?.[0]());
const pressOutside = () => fireEvent(screen.getByTestId('modal-backdrop'), 'responderRelease');
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('dialogs wait for one another, and an answer may open the next one', async () => {
  await render(withModals(<DialogHost texts={{ ok: 'Va bene' }} />));
  const answers: unknown[] = [];
  await act(async () => {
    showAlert({
      title: 'Delete?',
      buttons: [{ text: 'Yes', onPress: () => showAlert({ title: 'Deleted' }) }, { text: 'No' }],
    });
    // Waits behind the alert. When Yes is pressed, the alert leaves the queue and its handler adds
    // "Deleted" at the end, so the sheet comes before it.
    void openSheetDialog({ options: [{ text: 'Share' }, { text: 'Report' }], cancelText: 'Back' }).then(
      (index) => answers.push(index),
    );
  });

  expect(screen.queryByText('Report')).toBeNull();
  await press('Yes');
  expect(screen.queryByText('Delete?')).toBeNull();
  await press('Report');
  // "Report" is the second option, so its index is 1.
  expect(answers).toEqual([1]);
  screen.getByText('Deleted');
  // "Deleted" was opened without buttons, so it shows the default one, with the text passed to the
  // host.
  await press('Va bene');
  expect(screen.queryAllByRole('button')).toEqual([]);
});

const cancel = { text: 'Cancel', style: 'cancel' } as const;
const save = { text: 'Save' };
const discard = { text: 'Discard', style: 'destructive' } as const;

// Escape needs a cancel button, a single button or `cancelable` to close an alert. A tap outside
// needs `cancelable` in any case, and then counts as the cancel button if there is one.
test.each([
  ['Escape', [discard, cancel], false, 'Cancel'],
  ['Escape', [save], false, 'Save'],
  ['Escape', [save, discard], false, 'stays open'],
  ['Escape', [save, discard], true, 'closed'],
  ['a tap outside', [discard, cancel], false, 'stays open'],
  ['a tap outside', [discard, cancel], true, 'Cancel'],
])('%s on an alert with %j, cancelable %s: %s', async (way, buttons, cancelable, outcome) => {
  await render(withModals(<DialogHost />));
  // Keeps this value if the alert closes without running a button's handler.
  let pressed = 'closed';
  const buttonsWithHandlers = buttons.map((button) => ({
    ...button,
    onPress() {
      pressed = button.text;
    },
  }));
  await act(async () => showAlert({ title: 'Ride', buttons: buttonsWithHandlers, cancelable }));

  await (way === 'Escape' ? pressEscape() : pressOutside());
  expect(screen.queryByText('Ride') ? 'stays open' : pressed).toBe(outcome);
  // Empties the queue for the next test. Both cases that stay open have a Discard button.
  if (screen.queryByText('Ride')) await press('Discard');
});

test('a sheet that is dismissed gives null', async () => {
  await render(withModals(<DialogHost />));
  let answer: Promise<number | null> | undefined;
  await act(async () => {
    answer = openSheetDialog({ title: 'Post', options: [{ text: 'Share' }], cancelText: 'Cancel' });
  });
  await pressOutside();
  expect(await answer).toBeNull();
});
