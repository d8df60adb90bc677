/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { fetchMyProfile } from '@/api/profiles';
import * as uploads from '@/api/uploads';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import * as actionSheet from '@/platform/actionSheet';
import * as fileUpload from '@/platform/fileUpload';
import { mediaPicker } from '@/platform/mediaPicker';
import { currentToasts } from '@/shared/toasts/toasts';
import { actionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { actAs } from '../../../../test/actAs';
import { holdNext } from '../../../../test/holdNext';
import { localServices, receivedCommands, stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import { BioScreen } from './BioScreen';

let ada: Phone;
let store: ReturnType<typeof createBrumoStore>['store'];

/**
 * Puts the server's current profile into the store, as a finished request would. It also runs
 * while a form is open, and `act` lets the mounted components render the result.
 */
const loadProfile = () =>
  act(async () => {
    store.dispatch(actionCreators.requestMyProfileSuccess((await fetchMyProfile()).data));
  });

beforeEach(async () => {
  ada = await actAs();
  // Part of the id keeps the names of different riders apart, since the server refuses a name that
  // is taken. The tests below expect this bio wherever a change is undone.
  await ada.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: `Ada ${ada.id.slice(0, 8)}`, bio: 'Bends' });
  const brumo = createBrumoStore();
  await until(brumo.persistor.isRestored);
  ({ store } = brumo);
  await loadProfile();
});

/**
 * The bio lies on top of another screen, so that closing the form has somewhere to go back to.
 * Opening it again after `unmount` uses the same store, as when a rider returns to the screen.
 */
function open() {
  const { unmount, navigation } = openScreens(
    { Notifications: null, Bio: BioScreen },
    [{ name: 'Notifications' }, { name: 'Bio', params: { profileId: ada.id } }],
    store,
  );
  return { unmount, isOpen: () => navigation.getCurrentRoute()?.name === 'Bio' };
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const write = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const save = () => press('Save');

test('all fields are saved by one command, after the form has closed', async () => {
  const { isOpen } = open();
  // The validator refuses this name, which has to disable the button in the header.
  write('Username', 'Ada');
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  write('Username', 'Ada of the Hills');
  write('Bio', 'Bends & "hills"?');
  write('Years riding', '12 or so');
  save();
  // Nothing is awaited since the press: the form must close and the store must change before the
  // server has answered.
  expect(isOpen()).toBe(false);
  expect(store.getState().myProfile.bio).toBe('Bends & "hills"?');
  await until(() => expect(currentToasts().at(-1)?.text).toBe('Profile updated'));
  // The toast comes after the server's answer, so the command has been received by now. It holds
  // the whole form, with the untouched location too, and "12 or so" has become the number 12.
  expect((await receivedCommands(ActionTypes.PROFILE_VIEW_UPDATE)).at(-1)?.data).toEqual({
    username: 'Ada of the Hills',
    bio: 'Bends & "hills"?',
    location: { humanized: '', remoteResource: {} },
    yearsRiding: 12,
  });
});

test('changes that the server refuses are undone, and stay in the form with the reason', async () => {
  allowLogged('username_taken');
  // Another rider takes the name first, so that the server has a reason to refuse it.
  await (await localServices.signUp('bo')).command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Bo Berg' });
  const { unmount } = open();
  write('Username', 'Bo Berg');
  write('Bio', 'A long story');
  save();
  await until(() => expect(store.getState().notificationBar.errorMessage).toMatch(/taken/));
  // The store is back at the old bio, while the draft keeps the new one.
  expect(store.getState().myProfile.bio).toBe('Bends');

  // A new form has no state of its own yet, so the text must come from the draft and the message
  // from the refused names. Both queries throw when they find nothing, which makes them the
  // assertions.
  unmount();
  open();
  screen.getByDisplayValue('A long story');
  screen.getByText(/taken/);
});

test.each([
  ['accepted', undefined],
  ['refused', 500],
])('who comes back before the changes are %s can write on, and leave the form again', async (_, status) => {
  // The delay keeps the command pending while the first form goes and the second one opens.
  // Without a status, the command is only slow and then succeeds.
  await stageFault(ActionTypes.PROFILE_VIEW_UPDATE, { delayMs: 200, status });
  const first = open();
  write('Years riding', '7');
  // This is the bio the profile already has, so only the years differ.
  write('Bio', 'Bends');
  save();
  first.unmount();
  const second = open();
  // The loading toast is hidden on success and on failure alike, so its absence means that the
  // command is settled.
  await until(() => expect(currentToasts().filter(({ kind }) => kind === 'loading')).toEqual([]));
  write('Bio', 'Bends and hills');
  second.unmount();
  open();
  screen.getByDisplayValue('Bends and hills');
  // After a refusal the profile has lost the 7 again, and only the draft can still supply it.
  screen.getByDisplayValue('7');
});

describe('photos', () => {
  // The pattern is anchored, so the buttons labelled "Delete: Picture 1" are not counted.
  const photos = () => screen.queryAllByLabelText(/^Picture/).length;
  // Reads the server's own table, which shows what was really saved whatever the store displays.
  const stored = () => localServices.services.tables.profiles.get(ada.id)?.mediaGallery?.media;

  // Each pick returns a new path, so that two picks are two different photos.
  beforeEach(() => {
    let count = 0;
    jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
    jest.spyOn(mediaPicker, 'openLibrary').mockImplementation(async () => {
      count += 1;
      return [{ path: `/phone/${count}`, mime: 'image/jpeg', width: 9, height: 9, size: 9 }];
    });
    // The phone's part, which reads the file.
    jest.spyOn(fileUpload, 'uploadFile').mockImplementation(async ({ url, path }) => {
      const { status } = await fetch(url, { method: 'PUT', body: path });
      return { status };
    });
  });

  test('show while they are uploading, also when the profile is loaded meanwhile', async () => {
    open();
    // Holds the upload back, so that the photos counted below are still local ones.
    const release = holdNext(jest.spyOn(uploads, 'getUploadUrlV2'));
    press('Add a photo');
    await until(() => expect(photos()).toBe(1));
    press('Add a photo');
    await until(() => expect(photos()).toBe(2));
    await loadProfile();
    expect(photos()).toBe(2);
    release();
    // An entry without an address is not uploaded yet, so only those with one count.
    await until(() => expect(stored()?.filter(({ url }) => url)).toHaveLength(2));
  });

  test.each([
    ['was there at the start', loadProfile],
    ['was added since the start', async () => {}],
  ])('one that %s and could not be removed is restored, and can be removed later', async (_, prepare) => {
    open();
    press('Add a photo');
    await until(() => expect(stored()?.[0]?.url).toBeTruthy());
    // Reloading gives the store the server's entry for the photo. Without it, the removal may have
    // to find the server's key when it is sent.
    await prepare();
    await stageFault(ActionTypes.GALLERY_REMOVE_MEDIA, { status: 500 });
    press('Delete: Picture 1');
    expect(photos()).toBe(0);
    await until(() => expect(photos()).toBe(1));
    expect(store.getState().notificationBar.errorMessage).toBe('Something went wrong, please try again');
    // The fault is used up by the first attempt, so this one reaches the server's table.
    press('Delete: Picture 1');
    await until(() => expect(stored()).toEqual([]));
  });

  test('one that could not be uploaded disappears, on the server as well', async () => {
    allowLogged('S3');
    open();
    await stageFault('PUT uploads/:token', { status: 403, times: 4 });
    // Without the hold, the upload could fail and the photo vanish before it was ever counted.
    const release = holdNext(jest.spyOn(uploads, 'getUploadUrlV2'));
    press('Add a photo');
    await until(() => expect(photos()).toBe(1));
    release();
    await until(() => expect(photos()).toBe(0));
    await until(() => expect(stored()).toEqual([]));
  });
});
