/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ActionTypes } from '@/model/commands';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { domainActionCreators } from '@/store/domain';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../server/testServices';
import { localServices } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { openScreens } from '../../../test/openScreens';
import { signInAs } from '../../../test/signInAs';
import { until } from '../../../test/until';
import { PostScreen } from './PostScreen';

const ClubScreen = ({ route }: { route: { params: { clubId: string } } }) => (
  <Text>Club {route.params.clubId}</Text>
);

let ada: Phone;
let bert: Phone;
beforeAll(async () => {
  ada = await signInAs('ada');
  bert = await localServices.signUp('bert');
});

function open(params: SignedInParams['Post']) {
  const { store } = openScreens({ Post: PostScreen, Club: ClubScreen }, [{ name: 'Post', params }]);
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id }));
  return store;
}

async function saveInClub(id: string, { isPrivate, isMember }: { isPrivate: boolean; isMember: boolean }) {
  await bert.command(ActionTypes.SAVE_CLUB, { name: `Club ${id}`, isPrivate }, id);
  const { database } = localServices.services;
  if (isMember) database.set(`/clubs/user-roles/${id}/${ada.id}`, { role: 'member' });
  const data = { type: 'club-posts', text: 'At dawn' };
  await bert.command(ActionTypes.SAVE_POST, { data, locationId: id }, `post-${id}`);
  return `post-${id}`;
}

const isThere = (name: RegExp) => screen.queryByRole('button', { name }) !== null;

// The type and the owner in a link may be wrong.
test.each([
  ['open', 'a guest', 'the post', { isPrivate: false, isMember: false }],
  ['private', 'a member', 'the post', { isPrivate: true, isMember: true }],
  ['private', 'a guest', 'only a link to the club', { isPrivate: true, isMember: false }],
])('of a %s club %s sees %s', async (_, __, expected, club) => {
  const id = `${club.isPrivate}-${club.isMember}`;
  open({ postId: await saveInClub(id, club), postType: 'posts' as never, ownerId: 'somebody' });
  const isRefused = expected !== 'the post';
  const callout = isRefused ? /^View Club/ : /^Posted in Club/;
  await until(() => expect(isThere(callout)).toBe(true));
  expect(screen.queryByRole('checkbox', { name: /^Like/ }) !== null).toBe(!isRefused);
  expect(screen.queryByText(/private club, but you can ask/) !== null).toBe(isRefused);
  fireEvent.press(screen.getByRole('button', { name: callout }));
  await until(() => screen.getByText(`Club ${id}`));
});

test('a missing post is named by its type', async () => {
  allowLogged('post_not_found');
  open({ postId: 'gone', postType: 'club-posts' as never });
  await until(() => screen.getByText(/no longer/));
});

test('a post that is deleted while its page is open disappears', async () => {
  const id = 'mine';
  await ada.command(ActionTypes.SAVE_POST, { data: { type: 'posts', text: 'At dusk' } }, id);
  const store = open({ postId: id });
  await until(() => screen.getByText('At dusk'));
  act(() => {
    store.dispatch(domainActionCreators.post.updatePost({ id, isDeleted: true }));
  });
  screen.getByText(/^Unable to find/);
});
