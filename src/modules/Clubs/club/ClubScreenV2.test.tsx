/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import type { Club, UserClubRole } from '@/model/records';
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
  jest.spyOn(logger, 'error').mockReturnValue();
  ada = await signInAs('ada');
  bert = await localServices.signUp('bert');
});

async function found(id: string, club: Partial<Club>, standing: UserClubRole | null = null) {
  await bert.command(ActionTypes.SAVE_CLUB, { name: 'Slow Riders', description: 'At dawn', ...club }, id);
  const data = { type: 'club-posts', text: 'Who has a spare tube?' };
  await bert.command(ActionTypes.SAVE_POST, { data, locationId: id }, `post-${id}`);
  const { database } = localServices.services;
  database.set(`/clubs/user-roles/${id}/${ada.id}`, standing);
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

const { guest, invited, pending, banned, member, moderator, owner } = {
  guest: null,
  invited: { inviteStatus: 'invited' },
  pending: { inviteStatus: 'requestedJoin' },
  banned: { bannedStatus: 'banned' },
  member: { role: 'member' },
  moderator: { role: 'moderator' },
  owner: { role: 'owner' },
} as Record<string, UserClubRole | null>;

test.each<[string, Partial<Club>, UserClubRole | null | undefined, string[]]>([
  ['a guest of an open club', {}, guest, ['Join', description, post]],
  ['a guest of a private club', { isPrivate: true }, guest, ['Join', description]],
  ['who is invited', { isPrivate: true }, invited, ['Join', description]],
  ['who has asked to join', { isPrivate: true }, pending, ['Pending Approval', description]],
  ['who is banned', {}, banned, [description]],
  ['a member', { isPrivate: true }, member, ['Invite a Rider', post]],
  ['a moderator', {}, moderator, ['Manage Members', post]],
  ['the owner', {}, owner, ['Manage Club', post]],
  ['a guest of an archived club', { archived: true }, guest, [notice]],
  ['a member of an archived club', { archived: true }, member, [notice, post]],
  ['the owner of an archived club', { archived: true }, owner, [notice, 'Unarchive', post]],
])('%s sees what is for them', async (name, club, standing, expected) => {
  const id = name.replaceAll(' ', '-');
  await found(id, club, standing);
  open({ clubId: id });
  const all = [
    ...['Join', 'Pending Approval', 'Invite a Rider', 'Manage Members', 'Manage Club'],
    ...[notice, 'Unarchive', description, post],
  ];
  const isShown = (text: string) =>
    screen.queryByText(text) !== null || screen.queryByRole('button', { name: text }) !== null;
  await until(() => expect(all.filter(isShown)).toEqual(all.filter((text) => expected.includes(text))));
});

test('who could not join is told, can try again, and then reads on as a member', async () => {
  await found('joined', {});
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

test('whose request was declined can ask again', async () => {
  await found('strict', { isPrivate: true });
  const { database } = localServices.services;
  const place = `/clubs/user-roles/strict/${ada.id}`;
  open({ clubId: 'strict' });
  await until(() => screen.getByRole('button', { name: 'Join' }));
  fireEvent.press(screen.getByRole('button', { name: 'Join' }));
  screen.getByRole('button', { name: 'Pending Approval', disabled: true });
  await until(() => database.get(place) !== null);
  await act(async () => database.set(place, { inviteStatus: 'declined' }));
  await until(() => screen.getByRole('button', { name: 'Join', disabled: false }));
});

test('a club that was just founded appears when its record arrives; another one is missed at once', async () => {
  open({ clubId: 'new', newlyCreated: true });
  await until(() => screen.getByLabelText('Loading...'));
  await act(() => found('new', {}, owner));
  await until(() => screen.getByText('Slow Riders'));
  screen.unmount();
  open({ clubId: 'gone' });
  await until(() => screen.getByText('Unable to find this club'));
});
