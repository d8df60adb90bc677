/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl, Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { outboxEntries } from '@/api/outboxEntries';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { GarageLocations, MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem } from '@/model/records';
import * as actionSheet from '@/platform/actionSheet';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import * as blocks from '@/shared/profile/blocked/useIsBlocked';
import { currentToasts } from '@/shared/toasts/toasts';
import { domainActionCreators } from '@/store/domain';
import { actionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../server/testServices';
import { holdNext } from '../../../test/holdNext';
import { localServices, loseResponses, stageFault } from '../../../test/localServices';
import { openScreens } from '../../../test/openScreens';
import { signInAs } from '../../../test/signInAs';
import { until } from '../../../test/until';
import * as garageRequests from './data/garageRequests';
import { BikeScreen, GearListScreen, WishlistListScreen } from './screens';

/**
 * Both riders are set once in beforeAll and shared by the tests. The tests use different product
 * ids, so what one leaves behind can't pass for a product of another.
 */
let ada: Phone;
let bo: Phone;
beforeAll(async () => {
  [ada, bo] = [await signInAs('ada'), await localServices.signUp('bo')];
});

/**
 * Takes the place of the bike's editor and prints the index it was opened with, so a test can read
 * the chosen photo from the screen.
 */
const BikeEditor = ({ route }: { route: { params: SignedInParams['AddEditBike'] } }) => (
  <Text>Photo {route.params.initialMediaIndex}</Text>
);

/** Opens a screen for ada: of her own garage, unless the parameters say otherwise. */
async function open<Name extends 'BikeV2' | 'GearList' | 'WishlistList'>(
  name: Name,
  params: Partial<SignedInParams[Name]> = {},
) {
  const { store, persistor } = createBrumoStore();
  // Waits for the restored state first, so that it can't replace the profile id dispatched next.
  // That id equals the default profileId, which makes the garage ada's own.
  await until(() => persistor.isRestored());
  store.dispatch(actionCreators.updateMyProfile({ _id: ada.id }));
  // Chats lies beneath the tested screen in the history. The given params are spread last, so a
  // test can put bo's profileId in place of ada's.
  openScreens(
    {
      Chats: null,
      BikeV2: BikeScreen,
      AddEditBike: BikeEditor,
      GearList: GearListScreen,
      WishlistList: WishlistListScreen,
    },
    [{ name: 'Chats' }, { name, params: { profileId: ada.id, ...params } }],
    store,
  );
  return store;
}

/**
 * getByRole throws while there is no such button, so this can be retried inside until. Checks for
 * a missing button need queryByRole instead.
 */
const button = (name: string | RegExp) => screen.getByRole('button', { name });

test('a deleted wish disappears from the list and its count at once, and returns to its position when the server refuses', async () => {
  // Creates one product per location, with the location as its id and in its name. The wishlist
  // must then pick out its own: Helmet Wishlist, but not Helmet Inventory.
  for (const location of Object.values(GarageLocations))
    await ada.command(ActionTypes.GARAGE_PRODUCT_UPDATE, {
      clientId: location,
      productType: 'Gear',
      location,
      payload: { name: `Helmet ${location}`, description: 'Red' },
    });
  const store = await open('WishlistList');
  // The count of 3 is larger than the two summaries, so it can't be derived from their number.
  // Wishlist and Gear start with the same preview, which shows whether a deletion touches the
  // wrong one.
  const details = ['Wishlist', 'Other'].map((clientId) => ({ clientId, name: '', description: '' }));
  const wishes = { count: 3, details };
  act(
    () =>
      void store.dispatch(actionCreators.updateMyProfile({ previews: { Wishlist: wishes, Gear: wishes } })),
  );
  const counts = () => {
    const { Wishlist, Gear } = store.getState().myProfile.previews;
    return [Wishlist?.count, Gear?.count];
  };
  await until(() => screen.getByText('Helmet Wishlist'));
  expect(screen.queryByText('Helmet Inventory')).toBeNull();

  // The fault has to be staged before the press, because the deletion sends its command right
  // away.
  await stageFault(ActionTypes.GARAGE_PRODUCT_UPDATE, { status: 422 });
  fireEvent.press(button('Delete: Helmet Wishlist'));
  // Checked without waiting, so the wish must be gone before the server has answered. Only the
  // wishlist's count drops, from 3 to 2.
  expect(screen.queryByText('Helmet Wishlist')).toBeNull();
  expect(counts()).toEqual([2, 3]);
  await until(() => screen.getByText('Helmet Wishlist'));
  expect(counts()).toEqual([3, 3]);
  const { Wishlist } = store.getState().myProfile.previews;
  // The order matters here: a wish that was merely appended again would come after Other.
  expect(Wishlist?.details.map(({ clientId }) => clientId)).toEqual(['Wishlist', 'Other']);

  // It stays deleted although the responses get lost.
  await loseResponses(ActionTypes.GARAGE_PRODUCT_UPDATE);
  // The button is there again because the refusal brought the wish back. An empty outbox then
  // shows that the command is no longer waiting, and the server's table shows that it was carried
  // out.
  fireEvent.press(button('Delete: Helmet Wishlist'));
  await until(() => outboxEntries.all().length === 0);
  expect(localServices.services.tables.products.has('Wishlist')).toBe(false);
  expect(counts()).toEqual([2, 3]);
});

test('an older response neither brings back what was deleted here nor takes away what it lacks', async () => {
  // A null payload deletes the product on the server without this screen's store knowing of it.
  const change = (clientId: string, payload: object | null) =>
    ada.command(ActionTypes.GARAGE_PRODUCT_UPDATE, { clientId, productType: 'Gear', payload });
  for (const name of ['Boots', 'Gloves']) await change(name, { name, description: 'Warm' });
  const store = await open('GearList');
  await until(() => screen.getByText('Boots'));
  const gloves = { clientId: 'Gloves', name: 'Gloves', description: 'Warm' };
  const previews = { Gear: { count: 5, details: [gloves] } };
  act(() => void store.dispatch(actionCreators.updateMyProfile({ previews })));

  await change('Boots', null);
  // Holds back the result of the next fetch until release is called, so that the deletion of
  // Gloves falls between the request and its answer.
  const release = holdNext(jest.spyOn(garageRequests, 'fetchProducts'), 'result');
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  fireEvent.press(button('Delete: Gloves'));
  release();
  // Sends the old previews once more, as a late profile response would: they still count 5 and
  // list Gloves. The count must nevertheless end at 4.
  act(() => void store.dispatch(actionCreators.updateMyProfile({ previews })));
  await until(() => expect(screen.queryByText('Gloves')).toBeNull());
  // Boots is gone from the server, yet stays on the screen: its absence from a response is not
  // taken for a deletion. getByText throws if it is missing.
  screen.getByText('Boots');
  expect(store.getState().myProfile.previews.Gear?.count).toBe(4);
});

/**
 * Builds a fully processed photo unless the fields say otherwise, since they are spread last. The
 * caption equals the key, so tests can find a photo by its key in texts and button labels.
 */
const photo = (key: string, sort: number, fields: Partial<GalleryItem> = {}): GalleryItem => ({
  key,
  sort,
  type: UploadTypes.image,
  url: `http://pictures.example/${key}`,
  caption: key,
  resolvedAt: 1,
  uploadStatus: UploadStatus.succeeded,
  approvalStatus: MediaStatus.succeeded,
  ...fields,
});

describe('a bike', () => {
  // Two finished photos, the first of them the cover, and one still pending without a url. Other
  // riders should therefore count 2 photos and the owner 3.
  const media = [
    photo('left', 0, { featured: true }),
    photo('right', 1),
    photo('late', 2, {
      url: null,
      createdAt: Date.now(),
      resolvedAt: undefined,
      approvalStatus: MediaStatus.pending,
      uploadStatus: UploadStatus.pending,
    }),
  ];
  // The request creates the bike, and only then can the table row be given its gallery, which
  // spares the test real uploads. The result serves as the screen's parameters.
  async function addBike(owner: Phone, productId: string) {
    const bike = { clientId: productId, year: '1994', make: 'Drossel', model: 'R 850' };
    await owner.request(`PUT v1/profiles/bikes/${productId}`, bike);
    const product = { ...bike, location: GarageLocations.INVENTORY, mediaGallery: { media } };
    localServices.services.tables.products.update(productId, { product });
    return { profileId: owner.id, productId };
  }

  test('is shown to other riders without its owner’s buttons and without unprocessed photos', async () => {
    await open('BikeV2', await addBike(bo, 'bos'));
    await until(() => screen.getByRole('tab', { name: 'Photos, 2' }));
    screen.getByText('left');
    expect(screen.queryByRole('button', { name: /^Image options/ })).toBeNull();
    expect(screen.queryByRole('button', { name: /^Edit/ })).toBeNull();
    // The press itself is retried, because the tab can't be found until the upgrades have been
    // counted.
    await until(() => fireEvent.press(screen.getByRole('tab', { name: 'Upgrades, 0' })));
    expect(screen.queryByRole('button', { name: 'Add upgrade' })).toBeNull();
  });

  test('opens its editor at the photo that its owner has swiped', async () => {
    await open('BikeV2', await addBike(ada, 'swiped'));
    await until(() => fireEvent.press(button('Edit: right')));
    // The index counts from 0 in the gallery's order: left is 0, right is 1.
    screen.getByText('Photo 1');
  });

  test('is hidden from riders who have blocked its owner', async () => {
    const bike = await addBike(bo, 'blocked');
    // Starts unblocked so that the bike loads and shows its tabs. Otherwise the later message
    // could simply mean that nothing had arrived yet.
    const isBlocked = jest.spyOn(blocks, 'useIsBlocked').mockReturnValue(false);
    const store = await open('BikeV2', bike);
    await until(() => screen.getByRole('tab', { name: 'Photos, 2' }));
    isBlocked.mockImplementation((...riders: string[]) => riders.includes(bo.id));
    // Renders the screen again, as a block does.
    act(
      () => void store.dispatch(domainActionCreators.profile.updateProfile({ _id: bo.id, username: 'Bo' })),
    );
    screen.getByText('Bike not found');
    expect(screen.queryByRole('tab')).toBeNull();
    isBlocked.mockRestore();
  });

  test('has one cover photo, which stays the same when the server refuses the change', async () => {
    // Answers the action sheet with index 0 at once, so pressing an image's options button amounts
    // to choosing the first option.
    const actionSheetMock = jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(0);
    const store = await open('BikeV2', await addBike(ada, 'boxer'));
    await until(() => screen.getByRole('tab', { name: 'Photos, 3' }));
    act(
      () =>
        void store.dispatch(
          actionCreators.updateMyProfile({ previews: { Bike: { count: 2, details: [] } } }),
        ),
    );
    // Collects the keys of all featured photos instead of the first one, so two covers at once, or
    // none, would fail the comparison.
    const featured = () => {
      const bike = store.getState().domain[`${ada.id}:Bike`]?.boxer;
      return bike?.mediaGallery?.media.flatMap((item) => (item.featured ? [item.key] : []));
    };
    const featureSecond = () =>
      fireEvent.press(screen.getAllByRole('button', { name: /^Image options/ })[1] as ReactTestInstance);

    // The delay leaves time to see the new cover in the store before the refusal arrives and puts
    // the old one back.
    await stageFault(ActionTypes.GALLERY_FEATURE_MEDIA, { status: 422, delayMs: 200 });
    featureSecond();
    await until(() => expect(featured()).toEqual(['right']));
    // No success may be announced while the answer is still outstanding. After the refusal the
    // notification bar has an error instead.
    expect(currentToasts()).toEqual([]);
    await until(() => expect(featured()).toEqual(['left']));
    expect(store.getState().notificationBar.errorMessage).not.toBe('');

    featureSecond();
    // Polls the server's table, because the store has the new cover before the server has accepted
    // it and would prove nothing about the save.
    await until(() => {
      const saved = localServices.services.tables.products.get('boxer')?.product.mediaGallery;
      expect(saved?.media.find(({ featured }) => featured)?.key).toBe('right');
    });
    expect(featured()).toEqual(['right']);
    await until(() => expect(currentToasts()).toMatchObject([{ text: 'Success' }]));
    // The profile had counted the bike without a summary of it.
    expect(store.getState().myProfile.previews.Bike).toMatchObject({
      count: 2,
      details: [{ clientId: 'boxer', make: 'Drossel' }],
    });
    actionSheetMock.mockRestore();
  });
});
