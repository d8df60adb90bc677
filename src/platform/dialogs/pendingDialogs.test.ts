// biome-ignore lint/correctness/useReactNativePlatformComponents: only its methods are mocked
import { ActionSheetIOS, Alert } from 'react-native';
import { mockAppState } from '../../../test/mockAppState';
import { showActionSheet as showSheetOnIPhone } from '../actionSheet.ios';
import { showAlert as showAlertOnPhone } from '../alerts';
import { showAlert } from '../alerts.web';
import type { AlertOptions } from './alertOptions';
import { currentDialog } from './dialogQueue';
import { cancelDialogs, openAfterDialogs } from './pendingDialogs';
import { openShareDialog } from './ShareDialog';
import { openSheetDialog } from './SheetDialog';

/**
 * No system alert opens in these tests. They read the recorded arguments and press a button by
 * calling its `onPress`.
 */
const systemAlert = jest.spyOn(Alert, 'alert').mockReturnValue();
const shownByTheSystem = () => systemAlert.mock.calls.map(([title]) => title);

/**
 * Shared by all tests in this file, so each question needs its own title, and the later tests
 * check just their own entry.
 */
const answers: Record<string, unknown> = {};
const answer = (title: string) => (value: unknown) => {
  answers[title] = value;
};
/**
 * The two handlers leave different marks: "kept" shows that the question was cancelled, "deleted"
 * that its first button was pressed.
 */
const question = (title: string): AlertOptions => ({
  title,
  buttons: [
    { text: 'Delete', style: 'destructive', onPress: () => answer(title)('deleted') },
    { text: 'Keep', style: 'cancel', onPress: () => answer(title)('kept') },
  ],
});
const sheet = { options: [{ text: 'Delete' }], cancelText: 'Keep' };

test('open and waiting questions are cancelled, and notices stay', async () => {
  jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockReturnValue();
  const dismissOnIPhone = jest.spyOn(ActionSheetIOS, 'dismissActionSheet').mockReturnValue();
  // In the background, the phone's alerts wait until the application is active again. A question
  // cancelled before that never reaches the system.
  const turnTo = mockAppState('background');
  showAlert(question('alert'));
  void openSheetDialog(sheet).then(answer('sheet'));
  // Needs no options here, because cancelling settles the promise without any choice.
  void openShareDialog({}, []).then(answer('share sheet'));
  void showSheetOnIPhone(sheet).then(answer('sheet on an iPhone'));
  showAlertOnPhone(question('alert in the background'));
  showAlert({ title: 'Not saved' });
  showAlertOnPhone({ title: 'Not sent' });

  // Not awaited: between rounds it waits for a timer, which the next line runs.
  void cancelDialogs();
  await jest.runAllTimersAsync();
  expect(answers).toEqual({
    alert: 'kept',
    sheet: null,
    'share sheet': 'dismissed',
    'sheet on an iPhone': null,
    'alert in the background': 'kept',
  });
  expect(dismissOnIPhone).toHaveBeenCalledTimes(1);
  // The notice was opened after three questions in this queue. It is first now because those are
  // gone and it was never tracked.
  expect(currentDialog()?.element).toMatchObject({ props: { title: 'Not saved' } });
  turnTo('active');
  // The background question is missing here, which shows that its cancellation also withdrew it
  // from the waiting alerts.
  expect(shownByTheSystem()).toEqual(['Not sent']);
});

test('an alert of the system is answered by the rider first, and so is the next one; then the newest link opens', async () => {
  mockAppState();
  showAlertOnPhone({
    title: 'Delete?',
    buttons: [{ text: 'Yes', onPress: () => showAlertOnPhone(question('Really?')) }],
  });
  const opened: string[] = [];
  // Both calls wait for the same alerts. The second replaces the first as the newest, so when both
  // resume, only "second" opens.
  for (const link of ['first', 'second']) void openAfterDialogs(() => opened.push(link));
  // Each round lets ten seconds pass, checks that the links still wait, and presses the alert's
  // first button. Yes opens "Really?" in its handler, early enough for `cancelDialogs` to find it
  // and wait another round.
  for (const title of ['Delete?', 'Really?']) {
    await jest.advanceTimersByTimeAsync(10_000);
    expect(opened).toEqual([]);
    expect(shownByTheSystem().at(-1)).toBe(title);
    systemAlert.mock.lastCall?.[2]?.[0]?.onPress?.();
  }
  // After the last answer, `cancelDialogs` still waits for a delay of 0, so the timers have to
  // advance once more.
  await jest.advanceTimersByTimeAsync(1);
  expect(opened).toEqual(['second']);
  expect(answers).toMatchObject({ 'Really?': 'deleted' });
});

test('an alert that the system has lost counts as cancelled after a while, whatever is pressed later', async () => {
  mockAppState();
  showAlertOnPhone(question('Lost?'));
  const open = jest.fn();
  void openAfterDialogs(open);
  // Runs past the time after which an unanswered alert is given up. Its cancel button then counts
  // as pressed, and the link opens.
  await jest.runAllTimersAsync();
  expect(open).toHaveBeenCalledTimes(1);
  // A late press on Delete must not run its handler as well: the answer stays "kept".
  systemAlert.mock.lastCall?.[2]?.[0]?.onPress?.();
  expect(answers).toMatchObject({ 'Lost?': 'kept' });
});
