/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { ActivityPrivacyMode, MediaStatus, PostType, UploadStatus, UploadTypes } from '@/model/entities';
import type { Post } from '@/model/records';
import * as actionSheet from '@/platform/actionSheet';
import * as alerts from '@/platform/alerts';
import * as gallery from '@/shared/media/MediaGallery';
import { currentToasts } from '@/shared/toasts/toasts';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { switchRider } from '../../../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { pause, until } from '../../../../test/until';
import { ActivityDetails } from './ActivityDetails';

/**
 * Both accounts and the ride `pass` are created once and shared by the tests below. The tests
 * depend on their order: the last one deletes the ride that the others open.
 */
let ada: Phone;
let bob: Phone;
beforeAll(async () => {
  [ada, bob] = await Promise.all([localServices.signUp('ada'), localServices.signUp('bob')]);
  await ada.command(ActionTypes.CREATE_ACTIVITY, {
    id: 'pass',
    coordinates: [],
    userContent: { title: 'Over the pass', privacyMode: ActivityPrivacyMode.Public },
    snapshot: 'https://maps.example/static/path/auto/500x300',
  });
});

/**
 * The ride is looked up by its owner, because its post has an id other than `pass`. Each call
 * searches the server's table again, so an expectation sees the state at that moment.
 */
const ridePost = () => localServices.services.tables.posts.find(({ ownerId }) => ownerId === ada.id) as Post;

async function open(phone: Phone, isAdmin = false) {
  switchRider(phone);
  const { store, persistor } = createBrumoStore();
  await until(persistor.isRestored);
  store.dispatch(myProfile.updateMyProfile({ _id: phone.id, isAdmin }));
  // `Notifications` lies beneath the details, so that `goBack` has a screen to return to once a
  // deletion is confirmed.
  openScreens(
    { Notifications: null, ActivityDetails },
    [{ name: 'Notifications' }, { name: 'ActivityDetails', params: { activityId: ridePost().id } }],
    store,
  );
  await until(() => screen.getByText('Over the pass'));
  return store;
}

// The phones are wrapped in functions because this table is evaluated before `beforeAll` has
// assigned `ada` and `bob`.
test.each([
  ['its rider', () => ada, false, ['Edit', 'View on map', 'Delete']],
  ['another rider', () => bob, false, ['View on map']],
  ['an administrator', () => bob, true, ['View on map', 'Publish to feed']],
])('the menu of a ride for %s', async (_, phone, isAdmin, entries) => {
  // `null` stands for a menu closed without a choice, so no handler runs. Clearing the mock drops
  // the calls of the previous row, which `calls[0]` would otherwise return.
  const show = jest.spyOn(actionSheet, 'showActionSheet').mockClear().mockResolvedValue(null);
  await open(phone(), isAdmin);
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: /^Options/ })));
  expect(show.mock.calls[0]?.[0].options.map(({ text }) => text)).toEqual(entries);
});

test('the photo that was chosen last becomes the cover at once, until the server refuses', async () => {
  const photo = (key: string, sort: number) => ({
    key: `${PostType.Activity}/${key}`,
    sort,
    url: key,
    type: UploadTypes.image,
    uploadStatus: UploadStatus.succeeded,
    approvalStatus: MediaStatus.succeeded,
  });
  const media = [photo('far', 0), photo('near', 1)];
  localServices.services.tables.posts.update(ridePost().id, { mediaGallery: { media } });
  const renderGallery = jest.spyOn(gallery, 'MediaGallery').mockReturnValue(<View />);
  const store = await open(ada);
  const featured = () =>
    (store.getState().domain.posts[ridePost().id] as Post).mediaGallery?.media.map((item) => item.featured);

  // `lastCall` gives the callback of the latest render. The photo passed has no `featured`, so
  // each call sets a cover and none removes it.
  const choose = (key = 'near') =>
    act(async () => void renderGallery.mock.lastCall?.[0].setFeatured?.(photo(key, 1)));
  await stageFault(ActionTypes.UPDATE_ACTIVITY, { times: 1, status: 500 });
  await choose();
  expect(featured()).toEqual([false, true]);
  // The refusal takes back the optimistic cover, so `near` is no longer marked in the store.
  await until(() => expect(featured()).not.toEqual([false, true]));

  await stageFault(ActionTypes.UPDATE_ACTIVITY, { delayMs: 100 });
  await choose('far');
  await choose('near');
  // Without the pause, the check could pass on a brief `[false, true]` before a late `far`
  // replaced it. It has to hold after both choices had time to arrive.
  await pause(200);
  await until(() =>
    expect(ridePost().mediaGallery?.media.map((item) => item.featured)).toEqual([false, true]),
  );
  const [command] = await receivedCommands(ActionTypes.UPDATE_ACTIVITY);
  // The nulls must reach the server although the text of this ride has neither rich text nor
  // mentions.
  expect(command?.data).toMatchObject({ userContent: { richText: null, mentions: null } });
  // The post keeps its id. The ride's own id and description are in its data.
  const { id, data, ...post } = store.getState().domain.posts[ridePost().id] as Post;
  expect([id, data]).toMatchObject([ridePost().id, { activityId: 'pass' }]);
  expect(post).not.toHaveProperty('userContent');
});

test('a ride is reported as deleted once the server has deleted it', async () => {
  // The mocked menu answers with the index of the entry to choose, here that of `Delete`.
  jest
    .spyOn(actionSheet, 'showActionSheet')
    .mockImplementation(async ({ options }) => options.findIndex(({ text }) => text === 'Delete'));
  const alert = jest.spyOn(alerts, 'showAlert').mockReturnValue();
  const deleteRide = async () => {
    const store = await open(ada);
    await act(async () => void fireEvent.press(screen.getByRole('button', { name: /^Options/ })));
    // The second button of the alert is the one that confirms.
    await act(async () => alert.mock.lastCall?.[0].buttons?.[1]?.onPress?.());
    return store;
  };
  const messages = () => currentToasts().map(({ text }) => text);

  await stageFault(ActionTypes.DELETE_ACTIVITY, { status: 403 });
  const store = await deleteRide();
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  // The refused attempt must show an error and no success message. The ride still exists then,
  // which is why `deleteRide` can open it again.
  expect(messages()).not.toContain('Ride deleted');
  await deleteRide();
  await until(() => expect(messages()).toContain('Ride deleted'));
});
