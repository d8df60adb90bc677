/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Club } from '@/model/records';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { localServices, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { signInAs } from '../../../../test/signInAs';
import { until } from '../../../../test/until';
import { ClubScreenV2 } from './ClubScreenV2';

let ada: Phone;
let bert: Phone;
beforeAll(async () => {
  ada = await signInAs('ada');
  bert = await localServices.signUp('bert');
});

async function createClub(id: string, club: Partial<Club>, userClubRole: object | null = null) {
  await bert.command(ActionTypes.SAVE_CLUB, { name: 'Slow Riders', description: 'At dawn', ...club }, id);
  const data = { type: 'club-posts', text: 'Who has a spare tube?' };
  await bert.command(ActionTypes.SAVE_POST, { data, locationId: id }, `post-${id}`);
  const { database } = localServices.services;
  database.set(`/clubs/user-roles/${id}/${ada.id}`, userClubRole);
  if (club.archived) database.set(`/clubs/directory/${id}/archived`, true);
}

function open(params: SignedInParams['Club']) {
  const { store } = openScreens({ Club: ClubScreenV2 }, [{ name: 'Club', params }]);
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id, username: 'Ada' }));
  return store;
}

const post = 'Who has a spare tube?';
const description = 'At dawn';
const notice = 'This Club Has Been Archived';
const canStillRead = I18n.t('client.clubs.clubScreen.archivedBody');
const top = ['Slow Riders', 'More Info'];
const parts = [
  ...[...top, notice, canStillRead, 'Unarchive', 'Join', 'Pending Approval', description, post],
  ...['Invite a Rider', 'Manage Members', 'Manage Club'],
];
const isShown = (part: string) =>
  screen.queryByText(part) !== null || screen.queryByRole('button', { name: part }) !== null;

const visitors = [[...top, 'Join', description, post], [...top, 'Join', description], [notice]];
const pending = visitors.map((shown) => shown.map((part) => (part === 'Join' ? 'Pending Approval' : part)));
const members = (button: string, unarchive: string[] = []) => {
  const shown = [...top, post, button];
  return [shown, shown, [...top, notice, canStillRead, ...unarchive, post]];
};

test.each<[string, object | null, string[][]]>([
  // In a public club, a private one, and an archived one
  ['a banned rider', { bannedStatus: 'banned' }, [[description], [description], [notice]]],
  ['a guest', null, visitors],
  ['an invited rider', { inviteStatus: 'invited' }, visitors],
  ['a rider who asked to join', { inviteStatus: 'requestedJoin' }, pending],
  ['a member', { role: 'member' }, members('Invite a Rider')],
  ['a moderator', { role: 'moderator' }, members('Manage Members')],
  ['the owner', { role: 'owner' }, members('Manage Club', ['Unarchive'])],
  ['a rider whose role allows nothing', { role: 'admin' }, [[], [], [notice]]],
])('%s sees what their role allows', async (name, userClubRole, expected) => {
  for (const [index, club] of [{}, { isPrivate: true }, { archived: true }].entries()) {
    const id = `${name.replaceAll(' ', '-')}-${index}`;
    await createClub(id, club, userClubRole);
    open({ clubId: id });
    // The page in front of the banner appears once the rider's permissions are known.
    await until(() => screen.UNSAFE_getByType(ScrollView));
    await until(() =>
      expect(parts.filter(isShown)).toEqual(parts.filter((part) => expected[index]?.includes(part))),
    );
    screen.unmount();
  }
});

test('a rider who could not join sees an error, can retry, and then sees the page as a member', async () => {
  await createClub('joined', {});
  await stageFault(ActionTypes.JOIN_CLUB, { status: 500 });
  const store = open({ clubId: 'joined' });
  await until(() => screen.getByRole('button', { name: 'Join' }));
  fireEvent.press(screen.getByRole('button', { name: 'Join' }));
  screen.getByRole('button', { name: 'Joined', disabled: true });
  await until(() => screen.getByRole('button', { name: 'Join' }));
  expect(store.getState().notificationBar.errorMessage).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Join' }));
  await until(() => screen.getByRole('button', { name: 'Invite a Rider' }));
  expect(screen.queryByRole('button', { name: /^Join/ })).toBeNull();
});

test('a rider whose request was declined can ask again', async () => {
  await createClub('strict', { isPrivate: true });
  const { database } = localServices.services;
  const rolePath = `/clubs/user-roles/strict/${ada.id}`;
  open({ clubId: 'strict' });
  await until(() => screen.getByRole('button', { name: 'Join' }));
  fireEvent.press(screen.getByRole('button', { name: 'Join' }));
  screen.getByRole('button', { name: 'Pending Approval', disabled: true });
  await until(() => database.get(rolePath) !== null);
  await act(async () => database.set(rolePath, { inviteStatus: 'declined' }));
  await until(() => screen.getByRole('button', { name: 'Join', disabled: false }));
});

test('a new club appears when its record arrives; a missing one is reported at once', async () => {
  open({ clubId: 'new', newlyCreated: true });
  await until(() => screen.getByLabelText('Loading...'));
  await act(() => createClub('new', {}, { role: 'owner' }));
  await until(() => screen.getByText('Slow Riders'));
  screen.unmount();
  open({ clubId: 'gone' });
  await until(() => screen.getByText('Unable to find this club'));
});
