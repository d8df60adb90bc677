/** @localServices */
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ActionTypes } from '@/model/commands';
import * as alerts from '@/platform/alerts';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { localServices, stageFault } from '../../../../test/localServices';
import { mockAppState } from '../../../../test/mockAppState';
import { openScreens } from '../../../../test/openScreens';
import { signInAs } from '../../../../test/signInAs';
import { until } from '../../../../test/until';
import { ClubInfoScreen } from './ClubInfoScreen';
import { ClubSettingsScreen } from './ClubSettingsScreen';

/**
 * Lies beneath the tested screen in the stack, so that leaving a club has somewhere to return to.
 */
const ClubsStub = () => <Text>All clubs</Text>;

let ada: Phone;
// Takes the last button of an alert as the one that confirms. The sign-in happens once, so all
// tests here share Ada's account.
beforeAll(async () => {
  // Confirms every alert.
  jest.spyOn(alerts, 'showAlert').mockImplementation(({ buttons = [] }) => buttons.at(-1)?.onPress?.());
  ada = await signInAs('ada');
});

const { database, tables } = localServices.services;

/**
 * Opens a screen with Ada in the given role. The club's id is made from both arguments, such as
 * `ClubInfo-member`, so the same pair gives the same id in every test, and another role gives
 * another club.
 */
async function open(name: 'ClubInfo' | 'ClubSettings', role: string) {
  const clubId = `${name}-${role}`;
  await ada.command(ActionTypes.SAVE_CLUB, { name: 'Slow Riders' }, clubId);
  // Written after the club is saved, so that the role under test is the one that stands.
  database.set(`/clubs/user-roles/${clubId}/${ada.id}`, { role });
  const { store } = openScreens(
    { Clubs: ClubsStub, ClubInfo: ClubInfoScreen, ClubSettings: ClubSettingsScreen },
    [{ name: 'Clubs' }, { name, params: { clubId } }],
  );
  // The screens look up the role by the id in this profile, so it must be Ada's.
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id, username: 'Ada' }));
  // `bar` is a function because the tests poll it: a plain value would stay as it was when the
  // screen opened.
  return { clubId, bar: () => store.getState().notificationBar };
}

/**
 * Waits first, as the button appears only once the screen has loaded its data.
 */
async function press(name: string) {
  await until(() => screen.getByRole('button', { name }));
  fireEvent.press(screen.getByRole('button', { name }));
}

test('a member mutes the posts of a club, then all of it, and keeps all other notifications', async () => {
  const { clubId } = await open('ClubInfo', 'member');
  // Lists the switches in screen order: the one for the whole club comes first and the posts
  // second.
  const shown = () => screen.getAllByRole('switch').map(({ props }) => props.value);
  await until(() => expect(shown()).toEqual([true, true, true]));
  fireEvent(screen.getByRole('switch', { name: 'Posts' }), 'valueChange', false);
  // Checked without waiting: the switch has to move before the server has answered.
  expect(shown()).toEqual([true, false, true]);
  fireEvent(screen.getByRole('switch', { name: 'Notifications' }), 'valueChange', false);
  expect(shown()).toEqual([false, false, false]);
  // The settings reach the server later, so they are polled. `likes` lies outside the club and
  // must stay subscribed.
  await until(() =>
    expect(tables.settings.get(ada.id)?.channels).toMatchObject({
      likes: { subscribed: true },
      [`club-${clubId}-posts`]: {
        domain: 'club',
        entityId: clubId,
        qualifiers: ['posts'],
        subscribed: false,
      },
      [`club-${clubId}-membership`]: { qualifiers: ['membership'], subscribed: false },
    }),
  );
});

test('leaving a club is reported as done only after the server has accepted it', async () => {
  await stageFault(ActionTypes.LEAVE_CLUB, { status: 500 });
  const { clubId, bar } = await open('ClubInfo', 'moderator');
  await press('Leave Club');
  await until(() => expect(bar().errorMessage).toBeTruthy());
  expect(bar().successMessage).toBeFalsy();
  screen.unmount();

  // A different role gives a second club, so the failed attempt and the successful one can be told
  // apart in the database.
  const again = await open('ClubInfo', 'member');
  await press('Leave Club');
  await until(() => expect(again.bar().successMessage).toBe("You've successfully left club"));
  expect(database.get(`/clubs/user-roles/${again.clubId}/${ada.id}`)).toBeNull();
  // The rejected command must have left the role in the first club untouched.
  expect(database.get(`/clubs/user-roles/${clubId}/${ada.id}`)).not.toBeNull();
  screen.getByText('All clubs');
});

test('the owner archives a club although responses are lost, and can unarchive it', async () => {
  const setAppState = mockAppState();
  const { clubId, bar } = await open('ClubSettings', 'owner');
  /** Leaving the application ends the delay before the command is sent. */
  const pressAndLeave = async (name: string) => {
    // The press has to come first, since the delay that leaving cuts short starts only after the
    // confirmation.
    await press(name);
    setAppState('background');
  };
  await stageFault(ActionTypes.ARCHIVE_CLUB, { status: 500 });
  await pressAndLeave('Archive Club');
  await until(() => expect(bar().errorMessage).toBe('Unable to archive club. Try again'));
  // Now the responses are lost, not the commands, so success must be reported although no answer
  // to the archiving arrives.
  await stageFault(ActionTypes.ARCHIVE_CLUB, { drop: 'response', times: 100 });
  await pressAndLeave('Archive Club');
  await until(() => expect(bar().successMessage).toBe('Successfully archived club!'));
  // The message from the first attempt must not remain beside the success.
  expect(bar().errorMessage).toBe('');
  // Removes what is left of the 100 staged faults before the next command.
  await localServices.request('DELETE ../local/faults');
  await pressAndLeave('Unarchive Club');
  // Expects a stored `false`, so a missing value would not pass.
  await until(() => expect(database.get(`/clubs/directory/${clubId}/archived`)).toBe(false));
});

test('a moderator cannot archive a club', async () => {
  await open('ClubSettings', 'moderator');
  await until(() => screen.getByText(/don't have permission/));
});
