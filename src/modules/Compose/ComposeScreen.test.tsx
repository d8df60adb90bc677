/** @localServices */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import shortId from '@/api/shortId';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { ShareableSettings } from '@/model/community';
import { LocationSetBy, PostType } from '@/model/entities';
import type { Location, Post } from '@/model/records';
import * as textInput from '@/platform/ColoredTextInput';
import type { ComposeParams } from '@/shared/navigation/routeParams';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../server/testServices';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { openScreens } from '../../../test/openScreens';
import { signInAs } from '../../../test/signInAs';
import { pause, until } from '../../../test/until';
import { ComposeScreen } from './ComposeScreen';

const home = { place_id: 'belvento', name: 'Belvento', geometry: { location: { lat: 1, lng: 2 } } };

let rider: Phone;
/**
 * The restart test assigns a new store, so the helpers below read this variable when they are
 * called.
 */
let store: ReturnType<typeof createBrumoStore>['store'];

beforeEach(async () => {
  // The cursor exists on phones only.
  jest.spyOn(textInput, 'placeCursor').mockReturnValue();
  // The services assign the rider's id, which the profile in the store then takes over, so that
  // both sides mean the same rider.
  rider = await signInAs();
  const brumo = createBrumoStore();
  // The profile is set only once the persisted state is back, so that it is applied on top of that
  // state.
  await until(brumo.persistor.isRestored);
  ({ store } = brumo);
  signIn(rider.id);
});

/**
 * Changes nothing but the profile in the store, which lets the draft test switch to another rider
 * and back.
 */
const signIn = (_id: string) =>
  store.dispatch(
    myProfile.updateMyProfile({
      ...{ _id, username: 'ada', isAdmin: true, accountTypes: [], avatarUrl: 'ada.jpg' },
      location: { humanized: 'Belvento', remoteResource: home },
    }),
  );

/**
 * The composer lies on top of another route, so that closing it has somewhere to lead.
 */
const openComposer = (params?: ComposeParams) =>
  openScreens(
    { Notifications: null, Compose: ComposeScreen },
    [{ name: 'Notifications' }, { name: 'Compose', params }],
    store,
  );

function open(params?: ComposeParams) {
  const { unmount, navigation } = openComposer(params);
  return { unmount, isOpen: () => navigation.getCurrentRoute()?.name === 'Compose' };
}

/**
 * The pause gives updates that follow from the new text time to run before the next step.
 */
async function write(text: string) {
  fireEvent.changeText(screen.getByPlaceholderText('Share your adventure...'), text);
  await pause();
}
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const withText = (text: string) => ({ data: { text } });
/**
 * Looks at the commands of all riders and gives undefined if there is none of this type.
 */
const lastCommand = async (type: ActionTypes) => (await receivedCommands(type)).at(-1)?.data;

const unpinned = { isPinned: false, expiresAt: null, maxImpressions: null };
/**
 * The coordinates have the longitude first, so `lat: 1, lng: 2` of `home` becomes `[2, 1]`. The
 * bucket is the id of the place.
 */
const atHome: Location = {
  location: { type: 'Point', coordinates: [2, 1] },
  bucketId: 'belvento',
  setBy: LocationSetBy.PROFILE,
};

/** A post by the rider. `fields` can make it one from before there were galleries. */
async function postOf(fields: Partial<Post>): Promise<Post> {
  // The services get only the plain post. The extra `fields` exist just in the returned object,
  // which the test hands to the composer as a route parameter.
  const id = shortId();
  await rider.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text: 'Old' } }, id);
  return { id, ownerId: rider.id, data: { type: PostType.Post, text: 'Old' }, ...fields };
}

test('a new post is sent as it was written, and its hashtags are reported', async () => {
  const { isOpen } = open();
  await write('#Rain and #rain, or #Rain?');
  press('Save');
  await until(() => !isOpen());
  expect(await lastCommand(ActionTypes.SAVE_POST)).toEqual({
    ...{ ownerId: rider.id, authorName: 'ada', authorIsAdmin: true, accountTypes: [] },
    ...{ profilePhotoUrl: 'ada.jpg', customCreatedAt: null, createdAt: expect.any(Number) },
    data: { type: PostType.Post, text: '#Rain and #rain, or #Rain?', richText: null, mentions: null },
    location: atHome,
    shareable: [ShareableSettings.ResourceOwner],
    pinned: unpinned,
  });
  const hashtags = async () =>
    (await receivedCommands(ActionTypes.HASHTAG_CREATE)).filter((command) => command.rider === rider.id);
  // The composer does not wait for these reports, so they may arrive after it has closed. Repeats
  // and differences in case are not merged: `#Rain`, `#rain` and `#Rain` make three commands.
  await until(async () => expect(await hashtags()).toHaveLength(3));
});

test('an edited post keeps the fields that the rider has not changed, and loses the deleted picture', async () => {
  const post = await postOf({
    location: atHome,
    shareable: [ShareableSettings.Everyone],
    imageUrls: ['https://x.y/1'],
    coverImageUrl: 'https://x.y/1',
    // Expired: the edit must not renew it.
    pinned: { isPinned: true, expiresAt: Date.now() - 1, maxImpressions: 3 },
  });
  const { isOpen } = open({ postId: post.id, data: post, defaultMediaType: 'image' });
  await write('New');
  press('Delete');
  press('Save');
  await until(() => !isOpen());
  // The deleted picture was the only one, so all media fields are sent as null, the cover
  // included. The audience stays `Everyone` instead of falling back to the default of a new post.
  expect(await lastCommand(ActionTypes.UPDATE_POST)).toEqual({
    ...{ _id: post.id, id: post.id, ownerId: rider.id, authorName: 'ada', accountTypes: [] },
    ...{ coverImageUrl: null, imageUrls: null, videos: null, media: null },
    data: { type: PostType.Post, text: 'New', richText: null, mentions: null },
    location: atHome,
    shareable: [ShareableSettings.Everyone],
    pinned: unpinned,
  });
});

test('a draft survives a failed save and a closed composer, until it is posted or discarded', async () => {
  allowLogged('problem saving your post');
  // Taken before anything is written, to show at the end that no draft is left behind.
  const { drafts } = store.getState();
  const first = open();
  await write('A long story');
  // The fault is limited to four times, so that the second composer can save the same draft later.
  await stageFault(ActionTypes.SAVE_POST, { status: 500, times: 4 });
  press('Save');
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/problem saving/));
  expect(first.isOpen()).toBe(true);
  screen.getByText('A long story');
  // Unmounting without pressing Close leaves the draft in place.
  first.unmount();

  // Drafts belong to one rider and one kind of post.
  signIn('bert');
  const bertsComposer = open();
  expect(screen.queryByText(/long story|Never mind/)).toBeNull();
  bertsComposer.unmount();
  signIn(rider.id);
  // The draft of a new post is named after its type, location and media type, so this composer
  // must not find the one of the plain post.
  const clubComposer = open({ type: PostType.ClubPost, locationId: 'club' });
  expect(screen.queryByText(/long story|Never mind/)).toBeNull();
  clubComposer.unmount();

  const second = open();
  screen.getByText('A long story');
  await pause();
  press('Save');
  await until(() => !second.isOpen());
  second.unmount();

  const third = open();
  await write('Never mind');
  // Unlike the unmounting above, Close discards the draft, as no save is running.
  press('Close');
  third.unmount();
  open();
  await pause();
  expect(screen.queryByText(/long story|Never mind/)).toBeNull();
  expect(store.getState().drafts).toEqual(drafts);
});

test('a post whose response got lost is updated, and not saved twice, when its writer corrects it after a restart', async () => {
  allowLogged('problem saving your post');
  const first = open();
  await write('A #hot sunday');
  // The services store the post, but the app does not learn of it and cannot tell whether it
  // exists.
  await loseResponses(ActionTypes.SAVE_POST);
  press('Save');
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/No connection/));
  first.unmount();

  // A second store that restores the persisted state stands for the restarted app, so the draft
  // and its id have to come from there.
  const brumo = createBrumoStore();
  await until(brumo.persistor.isRestored);
  ({ store } = brumo);
  signIn(rider.id);
  const second = open();
  await write('A #hot Sunday');
  press('Save');
  await until(() => !second.isOpen());
  // A single row with the corrected text shows that the second save reached the first post.
  const posts = localServices.services.tables.posts.group(rider.id);
  expect(posts.map(({ data }) => data)).toMatchObject([{ text: 'A #hot Sunday' }]);
  // A surplus report would arrive late, so the test waits before it counts. The first save failed
  // from the app's point of view and reported no hashtags.
  await pause();
  const hashtags = await receivedCommands(ActionTypes.HASHTAG_CREATE);
  expect(hashtags.filter(({ data }) => 'hashtag' in data && data.hashtag === 'hot')).toHaveLength(1);
});

test('a post that is refused after its writer has closed the composer can still be finished', async () => {
  allowLogged('problem saving your post');
  const first = open();
  await write('Too early');
  // The delay keeps the save running until Close has been pressed; otherwise the refusal could
  // come first. Closing must then not discard the draft.
  await stageFault(ActionTypes.SAVE_POST, { status: 500, times: 4, delayMs: 20 });
  press('Save');
  press('Close');
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/problem saving/));
  first.unmount();
  open();
  await pause();
  screen.getByText('Too early');
});

test('a rider who goes on while a post is being sent can write the next one, which stays', async () => {
  const { navigation } = openComposer();
  await write('First');
  // The delay must be long enough to open the next composer and write in it before the first save
  // ends.
  await stageFault(ActionTypes.SAVE_POST, { delayMs: 700 });
  press('Save');
  await pause();
  // The first composer offers no text field while it is sending, so the next `write` finds only
  // that of the second.
  expect(screen.queryByPlaceholderText('Share your adventure...')).toBeNull();
  act(() => navigation.dispatch(StackActions.push('Compose')));
  await write('Second');
  await until(async () => expect(await lastCommand(ActionTypes.SAVE_POST)).toMatchObject(withText('First')));
  // Pushing made three routes. When the first post is saved, its composer must take away just its
  // own route and leave the one on top.
  await until(() => expect(navigation.getState()?.routes).toHaveLength(2));

  press('Save');
  await until(() => expect(navigation.getCurrentRoute()?.name).toBe('Notifications'));
  expect(await lastCommand(ActionTypes.SAVE_POST)).toMatchObject(withText('Second'));
  // Draft keys contain the rider's id, so no key with it may remain once both posts are saved.
  expect(Object.keys(store.getState().drafts).join()).not.toContain(rider.id);
});
