/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as uploads from '@/api/uploads';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { GarageLocations } from '@/model/entities';
import type { Product } from '@/model/records';
import * as actionSheet from '@/platform/actionSheet';
import * as fileUpload from '@/platform/fileUpload';
import { mediaPicker } from '@/platform/mediaPicker';
import * as temporaryFiles from '@/platform/temporaryFiles';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { actAs } from '../../../../test/actAs';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import { AddEditBikeScreen } from './AddEditBikeScreen';
import { AddEditGearScreen } from './AddEditGearScreen';

let rider: Phone;
let store: ReturnType<typeof createBrumoStore>['store'];
/** For each photo that was sent, how often its product had been saved by then. */
let writesBefore: number[];

beforeEach(async () => {
  for (const level of ['error', 'warn', 'info'] as const) jest.spyOn(logger, level).mockReturnValue();
  jest.spyOn(temporaryFiles, 'fileExists').mockResolvedValue(true);
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  writesBefore = [];
  jest.spyOn(fileUpload, 'uploadFile').mockImplementation(async ({ url, path }) => {
    writesBefore.push((await writes()).length);
    return fetch(url, { method: 'PUT', body: path });
  });
  rider = await actAs();
  const brumo = createBrumoStore();
  await until(brumo.persistor.isRestored);
  ({ store } = brumo);
  store.dispatch(myProfile.updateMyProfile({ _id: rider.id }));
});

/** What the server has of the rider's garage. */
const products = (): Product[] =>
  localServices.services.tables.products
    .filter(({ turs }) => turs.owner === rider.id)
    .map(({ product }) => product);
const writes = async () =>
  (await receivedCommands(ActionTypes.GARAGE_PRODUCT_UPDATE)).filter(({ data }) =>
    JSON.stringify(data).includes(rider.id),
  );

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

const arrived = { url: expect.any(String), uploadStatus: 'succeeded' };
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const write = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

async function pick(...paths: string[]) {
  const pictures = paths.map((path) => ({ path, mime: 'image/png', width: 1, height: 1, size: 1 }));
  jest.spyOn(mediaPicker, 'openLibrary').mockResolvedValue(pictures);
  await press('Add a photo');
  await until(() => expect(screen.getAllByRole('button', { name: /^Delete/ })).toHaveLength(paths.length));
}

test('a new bike is there at once, and its photos follow', async () => {
  const { routeNames } = open('AddEditBike', { isAdd: true });
  await pick('one', 'two');
  const [caption] = screen.getAllByPlaceholderText('Add a caption...');
  if (caption) fireEvent.changeText(caption, 'Home');
  write('Make', 'Norda');
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  write('Model', 'Fjell');
  await press('Save');
  await until(() => expect(routeNames()).toEqual(['Notifications', 'BikeV2']));
  await until(() => expect(store.getState().drafts).toEqual({}));

  expect(writesBefore).toEqual([2, 2]);
  expect(products()).toMatchObject([
    {
      make: 'Norda',
      mediaGallery: {
        media: [
          { ...arrived, caption: 'Home', featured: true },
          { ...arrived, featured: false },
        ],
      },
    },
  ]);
  expect(store.getState().myProfile.previews.Bike).toMatchObject({ count: 1 });
});

test('photos are saved under the keys that the server gives them, and shown once', async () => {
  const getUploadUrl = uploads.getUploadUrlV2;
  jest.spyOn(uploads, 'getUploadUrlV2').mockImplementationOnce(async (...input) => {
    const { data, ...answer } = await getUploadUrl(...input);
    const signedUrls = data.signedUrls?.map(({ upload, ...file }) => ({
      ...file,
      upload: { ...upload, key: `media/${upload.key}` },
    }));
    return { ...answer, data: { ...data, signedUrls } };
  });
  const { isOpen } = open('AddEditGear');
  await pick('one');
  write('Name', 'Boots');
  write('Description', 'Dry');
  await press('Save');
  await until(() => !isOpen());
  await until(() => expect(store.getState().drafts).toEqual({}));

  const media = [{ key: expect.stringMatching(/^media.Gear/), featured: true }];
  const sent = (await writes()).at(-1)?.data;
  expect(sent).toMatchObject({
    payload: { mediaGallery: { publishingStatus: 'Processing', version: 2, media } },
  });
  const [shown] = Object.values(store.getState().domain[`${rider.id}:Gear`] ?? {});
  expect(shown).toMatchObject({ mediaGallery: { media } });
});

test('a wish that is refused stays in its form and can be saved again; without a change nothing is sent', async () => {
  const wish = { location: GarageLocations.WISHLIST };
  const first = open('AddEditGear', wish);
  write('Name', 'Rain suit');
  write('Description', 'Dry, for once');
  await stageFault(ActionTypes.GARAGE_PRODUCT_UPDATE, { status: 500 });
  await press('Save');
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  expect(first.isOpen()).toBe(true);
  await press('Save');
  await until(() => !first.isOpen());
  first.unmount();
  expect(products()).toMatchObject([{ name: 'Rain suit', location: 'Wishlist' }]);
  const { Wishlist, Gear } = store.getState().myProfile.previews;
  expect([Wishlist?.count, Gear?.count]).toEqual([1, 0]);

  const sent = (await writes()).length;
  const second = open('AddEditGear', { ...wish, productId: products()[0]?.clientId });
  await press('Save');
  await until(() => !second.isOpen());
  expect(await writes()).toHaveLength(sent);
});

test('a photo that does not arrive is told, and waits in the form', async () => {
  const first = open('AddEditGear');
  await pick('one');
  write('Name', 'Gloves');
  write('Description', 'Warm');
  await stageFault('PUT uploads/:token', { status: 403, times: 4 });
  await press('Save');
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/your image/));
  first.unmount();
  await until(() => expect(products()[0]?.mediaGallery?.media).toEqual([]));

  const second = open('AddEditGear', { productId: products()[0]?.clientId });
  await until(() => screen.getByRole('button', { name: /^Delete/ }));
  await press('Save');
  await until(() => !second.isOpen());
  await until(() => expect(products()[0]?.mediaGallery?.media[0]?.url).toBeTruthy());
});

test('a change whose answer got lost can be taken back', async () => {
  const first = open('AddEditGear');
  write('Name', 'Boots');
  write('Description', 'Dry');
  await press('Save');
  await until(() => !first.isOpen());
  first.unmount();

  const second = open('AddEditGear', { productId: products()[0]?.clientId });
  write('Name', 'Shoes');
  await loseResponses(ActionTypes.GARAGE_PRODUCT_UPDATE);
  await press('Save');
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/connection/));
  expect(products()).toMatchObject([{ name: 'Shoes' }]);
  write('Name', 'Boots');
  await press('Save');
  await until(() => !second.isOpen());
  expect(products()).toMatchObject([{ name: 'Boots' }]);
});
