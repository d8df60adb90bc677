/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import * as alerts from '@/platform/alerts';
import { signInWithCustomToken } from '@/platform/authentication';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { actAs } from '../../../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import { ClubScreenV2 } from '../club/ClubScreenV2';
import { ClubInfoScreen } from '../info/ClubInfoScreen';
import { ClubsScreen } from './ClubsScreen';

const openTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const press = (name: string) => void fireEvent.press(screen.getByRole('button', { name }));
/**
 * The query throws as long as one name is missing, so the wait ends only when all the buttons are
 * on the screen together.
 */
const waitForButtons = (...names: string[]) =>
  until(() => names.map((name) => screen.getByRole('button', { name })));

let ada: Phone;
let store: ReturnType<typeof createBrumoStore>['store'];
// Runs once for both tests, which share the store and the clubs. What the first test joins stays
// joined, so the second one works with Dunes, which the first leaves alone.
beforeAll(async () => {
  const bo = await localServices.signUp('bo');
  for (const name of ['Alps', 'Bay', 'Coast', 'Dunes']) {
    // The name is also passed as the command's id, which becomes the club's id: later commands
    // address `Coast` and `Dunes` by it. Only Bay is private, so its button asks for a request.
    await bo.command(ActionTypes.SAVE_CLUB, { name, isPrivate: name === 'Bay' }, name);
  }
  ada = await actAs('ada');
  await ada.command(ActionTypes.JOIN_CLUB, { clubId: 'Coast' });
  await signInWithCustomToken(ada.session.firebaseToken ?? '');
  ({ store } = createBrumoStore());
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id, username: 'Ada' }));
});

test("a club can be joined from the list, which shows changes of the rider's roles live", async () => {
  openScreens({ Clubs: ClubsScreen }, [{ name: 'Clubs' }], store);
  await waitForButtons('Join: Alps', 'Request: Bay', 'Joined: Coast');

  // The failing join shows both halves of an optimistic change: the button reads Joined at once,
  // then returns to Join when the server's error arrives.
  await stageFault(ActionTypes.JOIN_CLUB, { status: 500 });
  press('Join: Alps');
  await waitForButtons('Joined: Alps');
  await waitForButtons('Join: Alps');
  expect(store.getState().notificationBar.errorMessage).toBe('Something went wrong, please try again');

  press('Join: Alps');
  press('Request: Bay');
  await waitForButtons('Joined: Alps', 'Pending: Bay');
  // Alps now has bo and Ada, as Coast did from the start. A pending request does not count, so Bay
  // stays at one member.
  await until(() => expect(screen.getAllByText('2 Members')).toHaveLength(2));
  openTab('Discover');
  // Discover leaves out the clubs that Ada has joined, Alps and Coast, so the two rows left are
  // Bay and Dunes.
  await until(() => expect(screen.getAllByText(/Members?$/)).toHaveLength(2));
  // A change made on another device shows here.
  await act(async () => void (await ada.command(ActionTypes.LEAVE_CLUB, { clubId: 'Coast' })));
  await waitForButtons('Join: Coast');
  openTab('My Clubs');
  await until(() => screen.getByText('Archived Clubs'));
});

test('joining and leaving show on every screen at once, and are sent once', async () => {
  // Answers each alert at once by pressing its last button, so no dialog holds up the test.
  jest.spyOn(alerts, 'showAlert').mockImplementation(({ buttons = [] }) => buttons.at(-1)?.onPress?.());
  // Counts distinct ids, not arrivals: a command repeated under its own id still counts as 1,
  // while a second command with a new id would make it 2.
  const received = async (type: ActionTypes) => {
    const commands = await receivedCommands(type);
    return new Set(commands.filter(({ data }) => data.clubId === 'Dunes').map(({ id }) => id)).size;
  };
  const screens = { Clubs: ClubsScreen, Club: ClubScreenV2, ClubInfo: ClubInfoScreen };
  const { navigation } = openScreens(screens, [{ name: 'Clubs' }], store);
  const open = (name: 'Club' | 'ClubInfo') => act(() => navigation.navigate(name, { clubId: 'Dunes' }));

  await waitForButtons('Join: Dunes');
  // The delay keeps the join unfinished while the club's screen opens, which must show the new
  // role without waiting for the server.
  await stageFault(ActionTypes.JOIN_CLUB, { drop: 'request', delayMs: 300 });
  press('Join: Dunes');
  open('Club');
  await until(() => screen.getByRole('button', { name: 'Joined', disabled: true }));
  await waitForButtons('Invite a Rider');

  open('ClubInfo');
  await stageFault(ActionTypes.LEAVE_CLUB, { drop: 'request', delayMs: 300 });
  await until(() => press('Leave Club'));
  await waitForButtons('Join: Dunes');
  // The button has already changed back, but the server has not confirmed yet: the success message
  // has to wait for that.
  expect(store.getState().notificationBar.successMessage).toBe('');
  await until(() => expect(store.getState().notificationBar.successMessage).toMatch(/left club/));
  expect(await received(ActionTypes.JOIN_CLUB)).toBe(1);
  expect(await received(ActionTypes.LEAVE_CLUB)).toBe(1);
});
