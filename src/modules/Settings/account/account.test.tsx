/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { authenticate } from '@/api/session';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import * as alerts from '@/platform/alerts';
import { currentToasts } from '@/shared/toasts/toasts';
import { actionCreators as session } from '@/store/auth/authSlice';
import { getStoredCredentials, storeCredentials } from '@/store/auth/credentials';
import { actAs } from '../../../../test/actAs';
import { loseResponses, receivedCommands, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import { DeleteAccountScreen } from './DeleteAccountScreen';
import { UpdatePasswordScreen } from './UpdatePasswordScreen';

/**
 * No real alert opens. The tests read the last call to see what would have been shown and press
 * its buttons themselves. The spy is shared, so calls add up until `mockClear`.
 */
const alert = jest.spyOn(alerts, 'showAlert').mockReturnValue();
/**
 * Signs in the named rider with a real session and opens the route on top of `AccountSettings`,
 * using a new store. The password follows from the name, as in "ada-rides".
 */
async function open(name: string, route: 'UpdatePassword' | 'DeleleAccount') {
  await actAs(name);
  // The server refreshes a session only for the device on which it began.
  const ada = await authenticate({ email: `${name}@example.com`, password: `${name}-rides` });
  const { store, persistor } = createBrumoStore();
  // Restores what the test before has stored.
  await until(persistor.isRestored);
  store.dispatch(session.loginSuccess(ada));
  // `AccountSettings` needs no component: it is only the place to which a closing screen returns.
  const screens = {
    AccountSettings: null,
    UpdatePassword: UpdatePasswordScreen,
    DeleleAccount: DeleteAccountScreen,
  };
  const { navigation } = openScreens(screens, [{ name: 'AccountSettings' }, { name: route }], store);
  return { store, ada, openRoute: () => navigation.getCurrentRoute()?.name };
}

test('a new password needs the current one, and deletes the credentials stored on the device', async () => {
  const { store, ada, openRoute } = await open('ada', 'UpdatePassword');
  await storeCredentials({ email: ada.email ?? '', password: 'ada-rides' });
  const save = () => screen.getByRole('button', { name: 'Save' });
  const fill = (...passwords: readonly string[]) =>
    ['current password', 'New password', 'Confirm your new password'].forEach((label, index) => {
      fireEvent.changeText(screen.getByLabelText(label), passwords[index]);
    });

  // One reason each for a disabled button: a new password that is too short, a repetition that
  // differs, and a missing current password.
  for (const typed of [
    ['ada-rides', 'short', 'short'],
    ['ada-rides', 'sidecar', 'sidecars'],
    ['', 'sidecar', 'sidecar'],
  ]) {
    fill(...typed);
    expect(save()).toBeDisabled();
  }
  // Equal passwords pass the button's checks and are stopped in `save`: a toast appears and the
  // server receives no command.
  fill('ada-rides', 'ada-rides', 'ada-rides');
  fireEvent.press(save());
  expect(currentToasts().at(-1)?.text).toMatch(/cannot be the same/);
  expect(await receivedCommands(ActionTypes.UPDATE_PASSWORD)).toEqual([]);

  fill('wrong', 'sidecar', 'sidecar');
  fireEvent.press(save());
  await until(() => expect(alert.mock.lastCall?.[0].message).toMatch(/is incorrect/));
  expect(screen.getByLabelText('current password').props.value).toBe('wrong');
  // A refused change must leave the stored credentials alone, as they are still valid.
  expect(await getStoredCredentials()).toMatchObject({ password: 'ada-rides' });

  // The server has changed the password and only its response gets lost: this is not reported as a wrong password.
  await until(() => save());
  // Forgets the alert about the wrong password, so that the last expectation covers only the lost
  // response and the retry.
  alert.mockClear();
  await loseResponses(ActionTypes.UPDATE_PASSWORD);
  fill('ada-rides', 'sidecar', 'sidecar');
  fireEvent.press(save());
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/connection/));
  await until(() => save());
  // Sends the same input again, although "ada-rides" is no longer the current password by now. The
  // retry has to count as a success and close the screen.
  fireEvent.press(save());
  await until(() => openRoute() === 'AccountSettings');
  // Reading rejects when nothing is stored, which shows that the credentials were wiped.
  await expect(getStoredCredentials()).rejects.toThrow();
  expect(alert).not.toHaveBeenCalled();
});

// Each case deletes its account, so each needs a rider of its own.
test.each([
  ['out of order', 'bob'],
  ['gone', 'cleo'],
])(
  'riders can delete their account although the survey is %s, and again after a failure',
  async (fault, name) => {
    // Staged before the screen opens, because the survey is requested as soon as it is mounted.
    if (fault === 'gone') await stageFault('GET embed.typeform.com/forms/account-deletion', { status: 404 });
    const { store } = await open(name, 'DeleleAccount');
    if (fault === 'out of order')
      fireEvent(screen.getByLabelText('Typeform'), 'message', { nativeEvent: { data: 'onMissing' } });
    await until(() => screen.getByRole('button', { name: 'Delete Account' }));
    const confirm = async () => {
      fireEvent.press(screen.getByRole('button', { name: 'Delete Account' }));
      // The last button is the one that confirms. The asynchronous `act` lets the code waiting for
      // the answer run on and update the state.
      await act(async () => alert.mock.lastCall?.[0].buttons?.at(-1)?.onPress?.());
      // Waits for the start of the deletion. Without this, the later wait for `isLoading` to be
      // false could pass before anything had happened.
      await until(() => expect(store.getState().isLoading).toBe(true));
    };
    // Makes the first attempt fail; the second `confirm` must then find the button enabled again
    // and succeed.
    await stageFault('DELETE api/v1/accounts', { status: 500 });
    await confirm();
    await until(() => !store.getState().isLoading);
    await confirm();
    await until(() => !store.getState().auth.accessToken);
  },
);
