/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { signInWithCustomToken } from '@/platform/authentication';
import { createBrumoStore } from '@/store';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../../test/actAs';
import { localServices, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import { ClubsScreen } from './ClubsScreen';

const openTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const see = (...names: string[]) => until(() => names.map((name) => screen.getByRole('button', { name })));

test('a club is joined from the list, which follows what the rider is to each club', async () => {
  jest.spyOn(logger, 'error').mockReturnValue();
  const bo = await localServices.signUp('bo');
  for (const name of ['Alps', 'Bay', 'Coast']) {
    await bo.command(ActionTypes.SAVE_CLUB, { name, isPrivate: name === 'Bay' }, name);
  }
  const ada = await actAs('ada');
  await ada.command(ActionTypes.JOIN_CLUB, { clubId: 'Coast' });
  await signInWithCustomToken(ada.session.firebaseToken ?? '');
  const { store } = createBrumoStore();
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id, username: 'Ada' }));
  openScreens({ Clubs: ClubsScreen }, [{ name: 'Clubs' }], store);
  await see('Join: Alps', 'Request: Bay', 'Joined: Coast');

  await stageFault(ActionTypes.JOIN_CLUB, { status: 500 });
  press('Join: Alps');
  await see('Joined: Alps');
  await see('Join: Alps');
  expect(store.getState().notificationBar.errorMessage).toBe('Something went wrong, please try again');

  press('Join: Alps');
  press('Request: Bay');
  await see('Joined: Alps', 'Pending: Bay');
  openTab('Discover');
  await until(() => expect(screen.getAllByText(/Members?$/)).toHaveLength(1));
  // What happens elsewhere shows here.
  await act(async () => void (await ada.command(ActionTypes.LEAVE_CLUB, { clubId: 'Coast' })));
  await see('Join: Coast');
  openTab('My Clubs');
  await until(() => screen.getByText('Archived Clubs'));
});
