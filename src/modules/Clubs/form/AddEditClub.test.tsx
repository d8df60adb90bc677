/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as uploads from '@/api/uploads';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import type { Club } from '@/model/records';
import * as actionSheet from '@/platform/actionSheet';
import * as fileUpload from '@/platform/fileUpload';
import { mediaPicker } from '@/platform/mediaPicker';
import * as temporaryFiles from '@/platform/temporaryFiles';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import type { Phone } from '../../../../server/testServices';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { openScreens } from '../../../../test/openScreens';
import { signInAs } from '../../../../test/signInAs';
import { pause, until } from '../../../../test/until';
import { clubUserOf, updateClub } from '../commands';
import { AddEditClubScreenV2 } from './AddEditClubScreenV2';
import { createForm } from './clubForm';

let owner: Phone;
let store: ReturnType<typeof createBrumoStore>['store'];

// Each test signs in anew and gets its own store. The photo picker and the native upload are
// replaced, while commands still go to the local services.
beforeEach(async () => {
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  jest
    .spyOn(mediaPicker, 'openLibrary')
    .mockResolvedValue([{ path: 'banner', mime: 'image/png', width: 1200, height: 750, size: 1 }]);
  // Sends the path's text in place of a file, but as a real PUT request, so faults staged for the
  // upload route take effect.
  jest
    .spyOn(fileUpload, 'uploadFile')
    .mockImplementation(({ url, path }) => fetch(url, { method: 'PUT', body: path }));
  owner = await signInAs();
  // The profile is set only after the persisted state has been restored.
  const brumo = createBrumoStore();
  await until(brumo.persistor.isRestored);
  ({ store } = brumo);
  store.dispatch(myProfile.updateMyProfile({ _id: owner.id, username: 'ada' }));
});

/**
 * Only the form is a real screen here. Clubs lies below it in the stack, and the tests read from
 * the current route where a save leads.
 */
const open = (params: SignedInParams['AddEditClub']) =>
  openScreens(
    { Clubs: null, AddEditClub: AddEditClubScreenV2, Club: null },
    [{ name: 'Clubs' }, { name: 'AddEditClub', params }],
    store,
  ).navigation;

const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const write = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
const getErrorMessage = () => store.getState().notificationBar.errorMessage;

/**
 * Reads the server's database, not the screen, and keeps to this test's owner, so that clubs of
 * other riders do not disturb the counts.
 */
const clubs = () =>
  Object.values(localServices.services.database.get('clubs/directory') as Record<string, Club>).filter(
    (club) => club.owner.userId === owner.id,
  );

test('a club whose creation got no response is created once, with its latest fields', async () => {
  const navigation = open({ addClub: true });
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  write('Club Name', 'Dawn Patrol');
  // The command reaches the server and only its answer is lost, so the form cannot tell whether
  // the club exists.
  await loseResponses(ActionTypes.SAVE_CLUB);
  await press('Save');
  await until(() => expect(getErrorMessage()).toMatch(/No connection/));
  write('Club Name', 'Dusk Patrol');
  await press('Save');
  await until(() => navigation.getCurrentRoute()?.name === 'Club');

  // A club takes the id of the command that created it. The last save received carries the id of
  // the club that opens, and only one club exists, so the second attempt reused the first one's
  // id.
  const id = (await receivedCommands(ActionTypes.SAVE_CLUB)).at(-1)?.id;
  expect(navigation.getCurrentRoute()?.params).toEqual({ clubId: id, newlyCreated: true });
  expect(clubs()).toMatchObject([{ name: 'Dusk Patrol' }]);
});

test('the server saves fields that were changed back after a lost response and a restart', async () => {
  const clubId = `edit-of-${owner.id}`;
  await owner.command(ActionTypes.SAVE_CLUB, { name: 'Dawn Patrol', rules: 'Be kind' }, clubId);
  // The first pass edits an existing club, the second creates one. `params.clubId` selects the
  // command whose response is lost and the value to which the rules return: 'Be kind' or an empty
  // text.
  for (const params of [{ clubId }, { addClub: true }]) {
    open(params);
    await until(() => screen.getByRole('button', { name: 'Save' }));
    write('Club Name', 'Dusk Patrol');
    write('Rules', 'Be quick');
    await loseResponses(params.clubId ? ActionTypes.UPDATE_CLUB : ActionTypes.SAVE_CLUB);
    await press('Save');
    await until(() => expect(getErrorMessage()).toMatch(/No connection/));
    // The server already holds 'Be quick', while the form is back at its starting value. Comparing
    // with that value alone would find no change, and 'Be quick' would stay saved.
    write('Rules', params.clubId ? 'Be kind' : '');
    // Stands for the restart. The name is not written again afterwards, so the form has to bring
    // 'Dusk Patrol' back by itself.
    screen.unmount();
    // Otherwise the message from the first pass would at once satisfy the second pass's wait for
    // an error.
    store.dispatch(notificationBar.clearErrors());

    const navigation = open(params);
    await until(() => screen.getByRole('button', { name: 'Save' }));
    write('Description', 'At dusk');
    await press('Save');
    await until(() => navigation.getCurrentRoute()?.name !== 'AddEditClub');
    screen.unmount();
  }
  const saved = { name: 'Dusk Patrol', description: 'At dusk' };
  // Each pass leaves exactly one club. Their order is not fixed, hence `arrayContaining`.
  expect(clubs()).toHaveLength(2);
  expect(clubs()).toEqual(
    expect.arrayContaining(['Be kind', ''].map((rules) => expect.objectContaining({ ...saved, rules }))),
  );
});

// Both faults are limited, to four refusals or to one replaced answer, so that the second save at
// the end of the test can upload the banner.
test.each([
  ['is refused', () => stageFault('PUT uploads/:token', { status: 403, times: 4 })],
  [
    'gets no key',
    async () =>
      void jest.spyOn(uploads, 'getUploadUrl').mockResolvedValueOnce({ data: { urls: ['x'], key: '' } }),
  ],
])(
  'a banner whose upload %s is reported although the club is saved, and stays in its form',
  async (_, stage) => {
    allowLogged('S3', 'no upload');
    // The picked path `banner` names no real file, so its existence is mocked for the form that is
    // opened again.
    jest.spyOn(temporaryFiles, 'fileExists').mockResolvedValue(true);
    const navigation = open({ addClub: true });
    await press('Add a photo');
    write('Club Name', 'Dawn Patrol');
    await stage();
    await press('Save');
    await until(() => navigation.getCurrentRoute()?.name === 'Club');
    expect(getErrorMessage()).toMatch(/your image/);
    expect(clubs()).toMatchObject([{ name: 'Dawn Patrol' }]);
    expect(clubs()[0]?.clubBanner).toBeFalsy();

    // No photo is picked in this second form: the banner that its save uploads must be the one
    // kept from the failed attempt.
    const editing = open({ clubId: (await receivedCommands(ActionTypes.SAVE_CLUB)).at(-1)?.id });
    await until(() => screen.getByRole('button', { name: /^Delete/ }));
    expect(screen.getByDisplayValue('Dawn Patrol')).toBeOnTheScreen();
    await press('Save');
    await until(() => editing.getCurrentRoute()?.name === 'Clubs');
    expect(clubs()).toMatchObject([{ name: 'Dawn Patrol', clubBanner: expect.any(String) }]);
  },
);

test('the name is asked for when the rider has removed it, and not before', () => {
  open({ addClub: true });
  // Leaving the untouched field must not bring up the message. One letter, written and removed
  // again, does.
  fireEvent(screen.getByLabelText(/^Club Name/), 'blur');
  expect(screen.queryByText('This field is required')).toBeNull();
  write('Club Name', 'D');
  write('Club Name', '');
  expect(screen.getByText('This field is required')).toBeVisible();
});

test('an edit with a new banner does not overwrite fields that the rider has not changed', async () => {
  const form = { name: 'Dawn Patrol', isPrivate: true, isListPrivate: true };
  await owner.command(ActionTypes.SAVE_CLUB, form, `club-of-${owner.id}`);
  const navigation = open({ clubId: `club-of-${owner.id}` });
  await until(() => screen.getByRole('button', { name: 'Save' }));
  await press('Add a photo');
  write('Rules', 'Be kind');
  // This edit comes from outside the open form. If the form sent all its fields, its older
  // description would replace 'At dawn'.
  const edit = { _id: `club-of-${owner.id}`, description: 'At dawn' };
  await act(async () => void (await owner.command(ActionTypes.UPDATE_CLUB, edit)));
  // Gives the outside edit time to reach the form before the rider goes on.
  await pause();
  // Only `isPrivate` is switched off. The expected club below still has `isListPrivate: true`, so
  // one switch must not change the other.
  await act(
    async () => void fireEvent(screen.getByRole('switch', { name: 'Private Club' }), 'valueChange', false),
  );
  await press('Save');
  await until(() => navigation.getCurrentRoute()?.name === 'Clubs');
  const clubBanner = expect.stringContaining(`clubs/club-of-${owner.id}/`);
  expect(clubs()).toMatchObject([
    { ...form, isPrivate: false, description: 'At dawn', rules: 'Be kind', clubBanner },
  ]);
});

test('a club that is renamed while its banner is being uploaded keeps the new name', async () => {
  const navigation = open({ addClub: true });
  await press('Add a photo');
  write('Club Name', 'Dawn Patrol');
  // The half second keeps the upload running after the club has been created, which leaves room
  // for the rename in between.
  await stageFault('PUT uploads/:token', { delayMs: 500 });
  await press('Save');
  await until(() => expect(clubs()).toHaveLength(1));
  const _id = (await receivedCommands(ActionTypes.SAVE_CLUB)).at(-1)?.id;
  // The rename goes past the form, which still holds 'Dawn Patrol'. Once the upload ends, storing
  // the banner must not send that old name again.
  await updateClub(clubUserOf({ _id: owner.id, username: 'ada' }), {
    ...createForm({ name: 'Dusk Patrol' }),
    _id,
  });
  await until(() => navigation.getCurrentRoute()?.name === 'Club');
  expect(clubs()).toMatchObject([{ name: 'Dusk Patrol', clubBanner: expect.any(String) }]);
});

test('a club that is archived meanwhile can no longer be saved', async () => {
  const _id = `archive-of-${owner.id}`;
  await owner.command(ActionTypes.SAVE_CLUB, { name: 'Dawn Patrol' }, _id);
  open({ clubId: _id });
  await until(() => screen.getByRole('button', { name: 'Save' }));
  // Nothing is pressed after this: the open form has to notice the archiving from live data and
  // replace itself with the notice.
  await act(async () => void (await owner.command(ActionTypes.ARCHIVE_CLUB, { _id })));
  await until(() => screen.getByText('This Club Has Been Archived'));
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
});
