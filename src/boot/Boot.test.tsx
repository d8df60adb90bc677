/** @localServices */
import { act, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { http } from '@/api/http';
import { authenticate } from '@/api/session';
import { LocalizationProvider } from '@/localization/LocalizationProvider';
import { ActionTypes } from '@/model/commands';
import { branch } from '@/platform/branch';
import { permissions } from '@/platform/permissions';
import { pushMessages } from '@/platform/pushMessages';
import { useMonitorContext } from '@/shared/monitor/MonitorProvider';
import { actionCreators as session } from '@/store/auth/authSlice';
import { signInWithFirebase } from '@/store/auth/signInWithFirebase';
import { localServices, receivedCommands } from '../../test/localServices';
import { renderInApp } from '../../test/render';
import { until } from '../../test/until';
import { Boot } from './Boot';
import { connectToServer } from './connectToServer';

/** Stands for all screens of a signed-in rider. */
function MockScreens() {
  const { impression } = useMonitorContext();
  // Records a single impression on mount, which the logout below still has to deliver.
  useEffect(() => impression({ id: 'a post', ownerId: 'somebody' }), [impression]);
  return <Text>Feed</Text>;
}
// Jest moves this call above the imports, and lets the factory refer to an outer name only if it
// starts with "mock", in upper or lower case. `MockScreens` is read when the navigator renders,
// not before.
jest.mock('@/navigation/RootNavigator', () => ({ RootNavigator: () => <MockScreens /> }));

it('sends the last impressions of a rider who signs out under that rider’s id', async () => {
  jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  // Its registration could come after the logout, and would be refused.
  jest.spyOn(pushMessages, 'getToken').mockReturnValue(new Promise(() => {}));
  jest.spyOn(branch, 'subscribe').mockReturnValue(() => {});
  await localServices.signUp('ada');
  const { store } = renderInApp(
    <LocalizationProvider>
      <Boot />
    </LocalizationProvider>,
  );
  // `appStore` does this for the application's own store. The one used here comes from
  // `renderInApp`, so the test connects it.
  connectToServer(store);
  await until(() => screen.getByText('Login'));

  const response = await authenticate({ email: 'ada@example.com', password: 'ada-rides' });
  // Comes before `loginSuccess`, which brings up the signed-in screens: by then the rider is
  // signed in to Firebase too.
  await act(() => signInWithFirebase(response.firebaseToken ?? ''));
  act(() => store.dispatch(session.loginSuccess(response)));
  await until(() => screen.getByText('Feed'));
  // Spied on only from here, to see the requests from the logout onwards. They still reach the
  // server, as the spy replaces nothing.
  const post = jest.spyOn(http, 'post');
  act(() => store.dispatch(session.logout()));
  await screen.findByText('Login');

  // Exactly one command: the impression is neither lost with the session nor sent twice.
  await until(async () => expect(await receivedCommands(ActionTypes.POST_IMPRESSIONS)).toHaveLength(1));
  // The command must carry the id of the rider who saw the post, although that rider has been
  // signed out.
  expect(post).toHaveBeenCalledWith(
    expect.anything(),
    expect.objectContaining({
      action: expect.objectContaining({ type: ActionTypes.POST_IMPRESSIONS, userId: response.profile._id }),
    }),
    expect.anything(),
  );
});
