/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as uploads from '@/api/uploads';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { DomainObjects, GarageLocations } from '@/model/entities';
import type { Product } from '@/model/records';
import * as actionSheet from '@/platform/actionSheet';
import * as fileUpload from '@/platform/fileUpload';
import { mediaPicker } from '@/platform/mediaPicker';
import * as temporaryFiles from '@/platform/temporaryFiles';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { actAs } from '../../../../test/actAs';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import * as garageRequests from '../data/garageRequests';
import { AddEditBikeScreen } from './AddEditBikeScreen';
import { AddEditGearScreen } from './AddEditGearScreen';

/**
 * Both are replaced before each test, so the helpers below must read them when called.
 */
let rider: Phone;
let store: ReturnType<typeof createBrumoStore>['store'];
/** For each uploaded photo, how often its product had been saved by then. */
let savesBefore: number[];

beforeEach(async () => {
  // The picked paths, such as 'one', are mere names without a file behind them.
  jest.spyOn(temporaryFiles, 'fileExists').mockResolvedValue(true);
  // `pick` relies on this choice leading to the photo library, which it mocks.
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  savesBefore = [];
  // Notes the number of saves before the upload itself starts, so the order of saves and uploads
  // can be checked. The path serves as the file's content.
  jest.spyOn(fileUpload, 'uploadFile').mockImplementation(async ({ url, path }) => {
    savesBefore.push((await receivedSaves()).length);
    return fetch(url, { method: 'PUT', body: path });
  });
  rider = await actAs();
  const brumo = createBrumoStore();
  // The state must be restored before the rider's id is put into it, or the restored profile could
  // replace it.
  await until(brumo.persistor.isRestored);
  ({ store } = brumo);
  store.dispatch(myProfile.updateMyProfile({ _id: rider.id }));
});

/** The products that the server has in the rider's garage. */
const products = (): Product[] =>
  localServices.services.tables.products
    .filter(({ turs }) => turs.owner === rider.id)
    .map(({ product }) => product);
/**
 * Counts the saves of the current rider only, recognized by the id somewhere in the command.
 */
const receivedSaves = async () =>
  (await receivedCommands(ActionTypes.GARAGE_PRODUCT_UPDATE)).filter(({ data }) =>
    JSON.stringify(data).includes(rider.id),
  );

/**
 * Opens the form on top of another screen, so that there is one to return to when it closes.
 * `BikeV2` is registered because the bike form goes there after a save.
 */
function open<Name extends 'AddEditBike' | 'AddEditGear'>(
  name: Name,
  params: Partial<SignedInParams[Name]> = {},
) {
  const { unmount, navigation } = openScreens(
    { Notifications: null, AddEditBike: AddEditBikeScreen, AddEditGear: AddEditGearScreen, BikeV2: null },
    [{ name: 'Notifications' }, { name, params: { profileId: rider.id, ...params } }],
    store,
  );
  const routeNames = () => navigation.getRootState()?.routes.map((route) => route.name);
  return { unmount, routeNames, isOpen: () => navigation.getCurrentRoute()?.name === name };
}

const uploaded = { url: expect.any(String), uploadStatus: 'succeeded' };
/**
 * The async `act` lets the promises that the press starts make progress before the test goes on.
 */
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const enterText = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

/**
 * Needs a form without photos: it waits for exactly as many delete buttons as there are paths.
 */
async function pick(...paths: string[]) {
  const pictures = paths.map((path) => ({ path, mime: 'image/png', width: 1, height: 1, size: 1 }));
  jest.spyOn(mediaPicker, 'openLibrary').mockResolvedValue(pictures);
  await press('Add a photo');
  await until(() => expect(screen.getAllByRole('button', { name: /^Delete/ })).toHaveLength(paths.length));
}

test('a new bike is saved at once, and its photos are uploaded afterwards', async () => {
  const { routeNames } = open('AddEditBike', { isAdd: true });
  await pick('one', 'two');
  const [caption] = screen.getAllByPlaceholderText('Add a caption...');
  if (caption) fireEvent.changeText(caption, 'Home');
  enterText('Make', 'Norda');
  // A make without a model is not enough to save.
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  enterText('Model', 'Fjell');
  await press('Save');
  await until(() => expect(routeNames()).toEqual(['Notifications', 'BikeV2']));
  // The screen has changed while the photos may still be uploading. The empty drafts tell that
  // this work is over too.
  await until(() => expect(store.getState().drafts).toEqual({}));

  // One entry for each photo: the server had received two saves before either upload began.
  expect(savesBefore).toEqual([2, 2]);
  expect(products()).toMatchObject([
    {
      clientId: expect.stringMatching(/^[\w~]{22}$/),
      make: 'Norda',
      mediaGallery: {
        media: [
          { ...uploaded, caption: 'Home', featured: true },
          { ...uploaded, featured: false },
        ],
      },
    },
  ]);
  // The product was saved several times but is counted once.
  expect(store.getState().myProfile.previews.Bike).toMatchObject({ count: 1 });
});

test('photos are saved with the keys from the server, and none is shown twice', async () => {
  const getUploadUrl = uploads.getUploadUrlV2;
  // Makes the server answer with other keys than usual: a key `a` becomes `media/a`. The form must
  // then adopt the server's key instead of keeping its own.
  jest.spyOn(uploads, 'getUploadUrlV2').mockImplementationOnce(async (...input) => {
    const { data, ...response } = await getUploadUrl(...input);
    const signedUrls = data.signedUrls?.map(({ upload, ...file }) => ({
      ...file,
      upload: { ...upload, key: `media/${upload.key}` },
    }));
    return { ...response, data: { ...data, signedUrls } };
  });
  const { isOpen } = open('AddEditGear');
  await pick('one');
  enterText('Name', 'Boots');
  enterText('Description', 'Dry');
  await press('Save');
  await until(() => !isOpen());
  await until(() => expect(store.getState().drafts).toEqual({}));

  // The prefix shows that the key came from the response. `toMatchObject` compares the lengths of
  // arrays, so the single item also proves that the photo isn't there twice.
  const media = [{ key: expect.stringMatching(/^media.Gear/), featured: true }];
  const sent = (await receivedSaves()).at(-1)?.data;
  expect(sent).toMatchObject({
    payload: { mediaGallery: { publishingStatus: 'Processing', version: 2, media } },
  });
  // The store must have the server's key as well, or it would take the uploaded photo and the
  // picked one for two.
  const [stored] = Object.values(store.getState().domain[`${rider.id}:Gear`] ?? {});
  expect(stored).toMatchObject({ mediaGallery: { media } });
});

test('a refused wish stays in its form and can be saved again; an unchanged one is not sent', async () => {
  const wish = { location: GarageLocations.WISHLIST };
  const first = open('AddEditGear', wish);
  enterText('Name', 'Rain suit');
  enterText('Description', 'Dry, for once');
  // Refuses the next save; the second press below goes through.
  await stageFault(ActionTypes.GARAGE_PRODUCT_UPDATE, { status: 500 });
  const tag = jest.spyOn(logger, 'tag');
  await press('Save');
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  // The tag is the one that the editor gives to its save task.
  expect(tag).toHaveBeenLastCalledWith('garage');
  expect(first.isOpen()).toBe(true);
  await press('Save');
  await until(() => !first.isOpen());
  first.unmount();
  expect(products()).toMatchObject([{ name: 'Rain suit', location: 'Wishlist' }]);
  const { Wishlist, Gear } = store.getState().myProfile.previews;
  // The wish counts in its own preview, not among the owned gear, and the refused attempt has
  // added nothing.
  expect([Wishlist?.count, Gear?.count]).toEqual([1, 0]);

  // Taken before the second form opens, because the first one has already sent saves of its own.
  const sent = (await receivedSaves()).length;
  const second = open('AddEditGear', { ...wish, productId: products()[0]?.clientId });
  // Nothing was edited, yet the form has to close as after any other save.
  await press('Save');
  await until(() => !second.isOpen());
  expect(await receivedSaves()).toHaveLength(sent);
});

test('when a photo cannot be uploaded, the rider sees an error, and the form keeps the photo for a retry', async () => {
  allowLogged('S3');
  const first = open('AddEditGear');
  await pick('one');
  enterText('Name', 'Gloves');
  enterText('Description', 'Warm');
  // Only the upload of the photo is refused. The product's own save succeeds, which is why the
  // product exists below with an empty gallery.
  await stageFault('PUT uploads/:token', { status: 403, times: 4 });
  await press('Save');
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/your image/));
  first.unmount();
  await until(() => expect(products()[0]?.mediaGallery?.media).toEqual([]));

  const second = open('AddEditGear', { productId: products()[0]?.clientId });
  // The server has no photo of this product, so the one shown here must have been kept on the
  // phone.
  await until(() => screen.getByRole('button', { name: /^Delete/ }));
  await press('Save');
  await until(() => !second.isOpen());
  await until(() => expect(products()[0]?.mediaGallery?.media[0]?.url).toBeTruthy());
});

test('a server that executes a rename later brings the old name back neither here nor, with the next save, there', async () => {
  // Opens the form, edits one field, saves and closes. A new product gets a name as well, because
  // the description alone would not complete it.
  const save = async (productId: string | undefined, field: string, text: string) => {
    const { isOpen, unmount } = open('AddEditGear', { productId });
    if (!productId) enterText('Name', 'Boots');
    enterText(field, text);
    await press('Save');
    await until(() => !isOpen());
    unmount();
  };
  await save(undefined, 'Description', 'Dry');
  const productId = products()[0]?.clientId ?? '';
  const { tables } = localServices.services;
  // Putting this row back after the rename imitates a server that has accepted the command but not
  // executed it yet.
  const older = tables.products.get(productId);
  await save(productId, 'Name', 'Shoes');
  if (older) tables.products.put(productId, older);
  const { data } = await garageRequests.fetchProduct(DomainObjects.Gear)({ profileId: rider.id, productId });
  // The refetched record goes straight into the store, as a refetch during the delay would put it
  // there.
  store.dispatch(domain.updateSingleEntity(`${rider.id}:Gear`)(productId, data));
  await save(productId, 'Description', 'Wet');
  // The last form changed just the description, and the server's row said 'Boots' before it.
  // 'Shoes' therefore shows that this save carried the rename along.
  expect(products()).toMatchObject([{ name: 'Shoes', description: 'Wet' }]);
});

test('a rename stays although the slow save of a new photo began before it', async () => {
  const first = open('AddEditGear');
  await pick('one');
  enterText('Name', 'Boots');
  enterText('Description', 'Dry');
  // Faults are used up in order: the empty one lets the first save pass unhindered, and the delay
  // hits the second, which belongs to the photo.
  await stageFault(ActionTypes.GARAGE_PRODUCT_UPDATE, {});
  await stageFault(ActionTypes.GARAGE_PRODUCT_UPDATE, { delayMs: 300 });
  // The spy still calls the real function; it only tells when a save begins.
  const saves = jest.spyOn(garageRequests, 'saveProduct');
  await press('Save');
  // The slow save has to be under way before the rename, or the two could not overlap.
  await until(() => expect(saves).toHaveBeenCalledTimes(2));
  await until(() => !first.isOpen());
  first.unmount();

  const second = open('AddEditGear', { productId: products()[0]?.clientId });
  enterText('Name', 'Shoes');
  await press('Save');
  await until(() => !second.isOpen());
  // The photo's address arrives with the slow save, so from here on that save can no longer
  // overwrite the name.
  await until(() => expect(products()[0]?.mediaGallery?.media[0]?.url).toBeTruthy());
  expect(products()).toMatchObject([{ name: 'Shoes' }]);
});

test('a change whose response got lost can be undone', async () => {
  const first = open('AddEditGear');
  enterText('Name', 'Boots');
  enterText('Description', 'Dry');
  await press('Save');
  await until(() => !first.isOpen());
  first.unmount();

  const second = open('AddEditGear', { productId: products()[0]?.clientId });
  enterText('Name', 'Shoes');
  // The server executes the rename, but the phone never learns of it.
  await loseResponses(ActionTypes.GARAGE_PRODUCT_UPDATE);
  await press('Save');
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/connection/));
  expect(products()).toMatchObject([{ name: 'Shoes' }]);
  // This is the name with which the form was opened. A comparison with that alone would find no
  // change and send nothing, leaving 'Shoes' on the server.
  enterText('Name', 'Boots');
  await press('Save');
  await until(() => !second.isOpen());
  expect(products()).toMatchObject([{ name: 'Boots' }]);
});
