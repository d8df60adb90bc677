/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { fetchEvent } from '@/api/events';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { PublishingStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import * as actionSheet from '@/platform/actionSheet';
import * as alerts from '@/platform/alerts';
import * as fileUpload from '@/platform/fileUpload';
import { mediaPicker } from '@/platform/mediaPicker';
import * as temporaryFiles from '@/platform/temporaryFiles';
import { actionCreators as eventActions, getEvent } from '@/store/domain/events';
import { useAppSelector } from '@/store/hooks';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { actAs } from '../../../../test/actAs';
import { holdResponses } from '../../../../test/holdResponses';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { openScreens } from '../../../../test/openScreens';
import { renderInApp } from '../../../../test/render';
import { pause, until } from '../../../../test/until';
import { ComposeEvent } from './ComposeEvent';
import { UnsentPictures } from './UnsentPictures';

/**
 * The phone that talks to the local server as the test's rider. Its id also goes into the store's
 * profile, so the form and the server agree on who owns the events.
 */
let rider: Phone;
let store: ReturnType<typeof createBrumoStore>['store'];
/**
 * Paths in the order in which their uploads got past `beforeUpload`. A path is noted before its
 * request is made, so an entry shows that an upload was attempted, not that it succeeded.
 */
let sentFiles: string[];
/**
 * What an upload waits for before it starts. It is resolved by default, and `holdUploads` puts a
 * pending promise in its place.
 */
let beforeUpload: Promise<void>;

beforeEach(async () => {
  jest.spyOn(temporaryFiles, 'fileExists').mockResolvedValue(true);
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  sentFiles = [];
  beforeUpload = Promise.resolve();
  // The path itself is sent as the body, so the tests need no real files. `beforeUpload` is read
  // when an upload is called, so an upload that begins during a hold waits for that hold's
  // release.
  jest.spyOn(fileUpload, 'uploadFile').mockImplementation(async ({ url, path }) => {
    await beforeUpload;
    sentFiles.push(path);
    return fetch(url, { method: 'PUT', body: path });
  });
  rider = await actAs();
  const brumo = createBrumoStore();
  // The profile is dispatched after the saved state is restored, so that restoring cannot replace
  // it.
  await until(brumo.persistor.isRestored);
  ({ store } = brumo);
  store.dispatch(myProfile.updateMyProfile({ _id: rider.id, username: 'ada' }));
});

const harbour = { humanized: 'Harbour', googlePlaceId: 'harbour' };

/**
 * Opens the form above another screen. With `initData` it edits that event. Without it the form is
 * new and already has a place, so that a title and a picture are all that is missing before it can
 * be saved.
 */
function open(initData?: Event) {
  const { unmount, navigation } = openScreens(
    { Events: null, ComposeEvent, EventDetails: null } as never,
    [
      { name: 'Notifications' },
      { name: 'ComposeEvent', params: initData ? { initData } : { location: harbour } },
    ],
    store,
  );
  return {
    unmount,
    // Undefined while the form is the current route, because its params have no `eventId`. A
    // defined value therefore also tells the tests that the save has succeeded and the details are
    // open.
    shownEvent: () => (navigation.getCurrentRoute()?.params as { eventId?: string })?.eventId,
  };
}

/**
 * The asynchronous `act` gives the promises started by a press a chance to run before the test
 * continues.
 */
const press = (name: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const write = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const getErrorMessage = () => store.getState().notificationBar.errorMessage;
const ownCommands = async (type: ActionTypes) =>
  (await receivedCommands(type))
    .filter((command) => command.rider === rider.id)
    .map(({ id, data }) => ({ id, data }));

/**
 * Returns once the new pictures have their delete buttons. It counts from what was there before:
 * with one picture in the form and two paths, it waits for three buttons. Without the wait, a test
 * could press Save before the form has the pictures.
 */
async function pick(...paths: string[]) {
  const pictures = paths.map((path) => ({ path, mime: 'image/png', width: 1, height: 1, size: 1 }));
  jest.spyOn(mediaPicker, 'openLibrary').mockResolvedValue(pictures);
  const before = screen.queryAllByRole('button', { name: /^Delete/ }).length;
  await press('Add a photo');
  await until(() =>
    expect(screen.getAllByRole('button', { name: /^Delete/ })).toHaveLength(before + paths.length),
  );
}

/** Returns a function that lets the uploads continue. */
function holdUploads(): () => void {
  // The promise's executor runs synchronously, so `resumeUploads` is the real `resolve` by the
  // time this function returns. Call it before the uploads begin, since those that have already
  // passed `beforeUpload` are not stopped.
  let resumeUploads = () => {};
  beforeUpload = new Promise<void>((resolve) => {
    resumeUploads = resolve;
  });
  return () => resumeUploads();
}

/**
 * Reads the server's table directly, so it shows what was really stored, whatever the app's store
 * believes.
 */
const events = () => localServices.services.tables.events.filter(({ ownerId }) => ownerId === rider.id);
const storedEvent = (id: string) => getEvent(store.getState(), id) as Event;

/** Creates an event, and returns it as it is in the organiser's store. */
async function createEvent(...pictures: string[]): Promise<Event> {
  // The details open before the uploads are necessarily finished, so callers that need the
  // pictures on the server must wait for them. Unmounting keeps this form out of the queries on
  // the form that a test opens next.
  const { unmount, shownEvent } = open();
  await pick(...pictures);
  write('Title', 'Soup');
  await press('Save');
  await until(() => shownEvent() !== undefined);
  const id = shownEvent() ?? '';
  unmount();
  return storedEvent(id);
}

test('a new event opens at once with its pictures, whose upload does not notify the guests', async () => {
  const releaseUploads = holdUploads();
  const event = await createEvent('one', 'two');
  expect(event).toMatchObject({
    title: 'Soup',
    ownerId: rider.id,
    localMedia: [{ path: 'one' }, { path: 'two' }],
  });
  // The gallery has both pictures in the store although the uploads are still held. The dispatch
  // below then empties it, and the update that follows the uploads must contain both pictures all
  // the same.
  await until(() => expect(storedEvent(event.id).mediaGallery?.media).toHaveLength(2));
  // A refetch may bring the event back as the server had it before the upload.
  const mediaGallery = { media: [], publishingStatus: PublishingStatus.PUBLISHED, version: 1 };
  store.dispatch(eventActions.updateEvent({ id: event.id, mediaGallery }));
  releaseUploads();
  // The creation and the pictures travel in separate commands, so one update is expected after the
  // uploads. It must carry `sendUpdateNotification: false`, or the guests would hear of an event's
  // own pictures.
  await until(async () => expect(await ownCommands(ActionTypes.UPDATE_EVENT)).toHaveLength(1));
  expect(await ownCommands(ActionTypes.CREATE_EVENT)).toMatchObject([
    {
      id: event.id,
      data: { authorName: 'ada', location: { ...harbour, bucketId: 'harbour', setBy: 'user' } },
    },
  ]);
  expect((await ownCommands(ActionTypes.UPDATE_EVENT))[0]?.data).toEqual({
    id: event.id,
    sendUpdateNotification: false,
    mediaGallery: {
      publishingStatus: 'Processing',
      version: 2,
      media: [expect.anything(), expect.anything()],
    },
  });
  expect(events()).toMatchObject([{ mediaGallery: { publishingStatus: 'Published' } }]);
});

test('an event whose creation got no response is created once, with its latest fields', async () => {
  const first = open();
  await pick('one');
  write('Title', 'Soup');
  // The rider sees an error although the server may have created the event. The second attempt
  // must therefore end in one event, not two.
  await loseResponses(ActionTypes.CREATE_EVENT);
  await press('Save');
  await until(() => expect(getErrorMessage()).toBeTruthy());
  first.unmount();

  const { shownEvent } = open();
  // Neither form was given an event, so they share a draft, and the picture of the failed attempt
  // comes back.
  await until(() => screen.getByRole('button', { name: 'Delete: Picture 1' }));
  await press('Delete: Picture 1');
  await pick('two');
  write('Title', 'Stew');
  await press('Save');
  await until(() => shownEvent() !== undefined);
  expect(events()).toMatchObject([{ title: 'Stew' }]);
  // The first picture is never sent: the failed save did not reach the upload, and the picture was
  // removed before the next attempt.
  await until(() => expect(sentFiles).toEqual(['two']));
  await until(() => expect(events()[0]?.mediaGallery).toMatchObject({ publishingStatus: 'Published' }));
  expect(events()[0]?.mediaGallery?.media).toHaveLength(1);
});

test.each(['are uploaded', 'are uploading', 'are being saved'])(
  'an edit while pictures %s uploads none of them again, and keeps those that the rider has not removed',
  async (state) => {
    const releaseUploads = state === 'are uploading' ? holdUploads() : () => {};
    // The delay keeps the command with the uploaded pictures under way while the rider edits,
    // which is the gap between the end of an upload and its confirmation.
    if (state === 'are being saved') await stageFault(ActionTypes.UPDATE_EVENT, { delayMs: 500 });
    const { id } = await createEvent('one', 'two');
    if (state === 'are being saved') await until(() => expect(sentFiles).toHaveLength(2));
    if (state === 'are uploaded')
      await until(() => expect(storedEvent(id).mediaGallery?.media).toHaveLength(2));
    // The guests are not notified.
    jest.spyOn(alerts, 'showAlert').mockImplementation(({ buttons }) => buttons?.[1]?.onPress?.());
    const { shownEvent } = open(storedEvent(id));
    // Takes out 'one', so that 'two' and the new 'three' are left.
    await press('Delete: Picture 1');
    await pick('three');
    await press('Save');
    await until(() => shownEvent() === id);
    releaseUploads();
    // The exact list proves that no path was sent twice. 'one' is in it although it was removed,
    // because its upload belonged to the creation.
    await until(() => expect(sentFiles).toEqual(['one', 'two', 'three']));
    await until(async () => {
      const { mediaGallery } = (await rider.request<{ data: Event }>(`GET v2/events/${id}`)).body.data;
      // The server's keys are compared in order with those of the local files, so a wrong order
      // fails as well as a lost or surplus picture.
      const names = storedEvent(id).localMedia?.map(({ key }) => `Event/${id}/${key}`);
      expect(mediaGallery).toMatchObject({ publishingStatus: 'Published' });
      expect(mediaGallery?.media.map(({ key }) => key)).toEqual(names);
    });
  },
);

test('a response from before an edit neither brings the old title back nor takes the new picture away', async () => {
  const { id } = await createEvent('one');
  await until(() => expect(storedEvent(id).mediaGallery?.media).toHaveLength(1));
  jest.spyOn(alerts, 'showAlert').mockImplementation(({ buttons }) => buttons?.[1]?.onPress?.());
  // The request is made now, but its response is kept back until `release`. It was requested while
  // the title was still 'Soup' and there was one picture.
  const older = await holdResponses(() => fetchEvent(id));
  const { shownEvent } = open(storedEvent(id));
  write('Title', 'Stew');
  await pick('two');
  await press('Save');
  await until(() => shownEvent() === id);
  // One update for the first picture, one for the edit itself and one for the second picture.
  await until(async () => expect(await ownCommands(ActionTypes.UPDATE_EVENT)).toHaveLength(3));
  // The server has received the last command by now, but its response may still be on the way to
  // the app.
  await pause();
  // The check is on what `fetchEvent` itself returns, so a late response must be corrected before
  // its caller sees it.
  const { data } = (await older.release()).data;
  expect(data).toMatchObject({ title: 'Stew', startDate: events()[0]?.startDate });
  expect(data?.mediaGallery?.media).toHaveLength(2);
});

test('a departure time that is removed disappears for the guests, too', async () => {
  const { id, endDate } = await createEvent('one');
  await until(() => expect(storedEvent(id).mediaGallery?.media).toHaveLength(1));
  // This command bypasses the app, so the next line puts the same time into the store. The form
  // then starts with a departure time that the server has too.
  await rider.command(ActionTypes.UPDATE_EVENT, { id, title: 'Soup', kickstandsUpDate: endDate });
  store.dispatch(eventActions.updateEvent({ id, kickstandsUpDate: endDate }));
  jest.spyOn(alerts, 'showAlert').mockImplementation(({ buttons }) => buttons?.[1]?.onPress?.());
  const { shownEvent } = open(storedEvent(id));
  // The first button belongs to the place.
  fireEvent.press(screen.getAllByRole('button', { name: 'Clear' })[1] as ReactTestInstance);
  await press('Save');
  await until(() => shownEvent() === id);
  expect(events()).toMatchObject([{ title: 'Soup', endDate, kickstandsUpDate: undefined }]);
});

/**
 * Reads the event from the store on each change, so the component sees the result of a retry.
 */
const Pictures = ({ id }: { id: string }) => (
  <UnsentPictures event={useAppSelector((state) => getEvent(state, id)) as Event} />
);

test('a picture that could not be uploaded is reported, and can be uploaded again', async () => {
  allowLogged('S3');
  // Four uploads are refused and later ones are accepted, which leaves room for the retry to
  // succeed.
  await stageFault('PUT uploads/:token', { status: 403, times: 4 });
  const { id } = await createEvent('one');
  await until(() => expect(getErrorMessage()).toMatch(/your image/));
  renderInApp(<Pictures id={id} />, store);
  await press(/retry/);
  await until(() => expect(events()[0]?.mediaGallery?.media[0]?.url).toBeTruthy());
  // The picture is left neither in the form's draft nor here.
  await until(() => !Object.keys(store.getState().drafts).some((key) => key.includes(id)));
  expect(screen.queryByRole('button', { name: /retry/ })).toBeNull();
});
