/** @localServices */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { actionCreators as session } from '@/store/auth/authSlice';
import { actAs } from '../../../../test/actAs';
import { localServices, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import { FeedbackScreen } from './FeedbackScreen';

test('riders without an e-mail address can enter one, and feedback that was not sent is there for a retry, also after Back', async () => {
  // Silences the warnings and collects them for the last expectation.
  const logged = jest.spyOn(logger, 'warn').mockReturnValue();
  const ada = await actAs('ada');
  const { store } = createBrumoStore();
  // The empty address leaves the contact field for the rider to fill in.
  store.dispatch(session.loginSuccess({ ...ada.session, user: { ...ada.session.user, email: '' } }));
  const { navigation } = openScreens(
    { HelpCenter: null, ReportBug: FeedbackScreen },
    [{ name: 'HelpCenter' }, { name: 'ReportBug' }],
    store,
  );
  const { tables } = localServices.services;
  const save = () => screen.getByRole('button', { name: 'Save' });
  const write = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

  expect(save()).toBeDisabled();
  fireEvent.press(screen.getByRole('button', { name: /^what's this about/ }));
  fireEvent(screen.getByLabelText("what's this about?"), 'valueChange', 'Bug');
  write('comments', 'Rain got in');
  write('contact me at this email', 'ada@home');
  const consent = screen.getByRole('checkbox');
  // Withdrawing consent removes the address field, and giving it again brings the field back for a
  // new address.
  fireEvent.press(consent);
  expect(screen.queryByLabelText('contact me at this email')).toBeNull();
  fireEvent.press(consent);
  write('contact me at this email', 'ada@example.com');

  // The server stores the feedback, but the app never gets the answer and must treat it as not
  // sent.
  await stageFault('PUT api/v1/feedback/:clientId', { drop: 'response' });
  fireEvent.press(save());
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/No connection/));
  act(() => navigation.goBack());
  // Opens a new instance of the screen. Nothing is typed before the next save, so its content can
  // come only from the kept draft.
  act(() => navigation.dispatch(StackActions.push('ReportBug')));
  fireEvent.press(save());
  await until(() => navigation.getCurrentRoute()?.name === 'HelpCenter');
  const report = {
    feedbackType: 'Bug',
    feedbackDetails: 'Rain got in',
    feedbackConsent: true,
    contactEmail: 'ada@example.com',
    appVersion: '1.81.0',
  };
  // Two sends must leave exactly one entry, since matching an array also compares its length. The
  // key is the client's id from the request path, so the retry has to reuse the first one.
  expect([...tables.feedback.entries()].filter(([, { from }]) => from === ada.id)).toMatchObject([
    [expect.stringMatching(/^[\da-f-]{36}$/), { report }],
  ]);
  // Warnings may be logged for the failed send, but must contain neither the rider's text nor an
  // e-mail address.
  expect(logged.mock.calls.flat().join()).not.toMatch(/Rain|@/);
});
