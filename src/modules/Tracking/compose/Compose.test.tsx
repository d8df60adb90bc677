/** @localServices */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { UploadTypes } from '@/model/entities';
import type { FinishedRide, LocalMedia, LocationFix, Post, RidePostData } from '@/model/records';
import * as fileUpload from '@/platform/fileUpload';
import * as temporaryFiles from '@/platform/temporaryFiles';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { type Draft, draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { actAs } from '../../../../test/actAs';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../../../test/localServices';
import { mockConnection } from '../../../../test/mockConnection';
import { openScreens } from '../../../../test/openScreens';
import { until } from '../../../../test/until';
import { recorder } from '../recording/recorder';
import type { Ride } from '../recording/ride';
import { Compose } from './Compose';
import { deleteUploadPlan } from './uploadPlan';

let rider: Phone;
let clear: jest.SpyInstance;
/**
 * Shared by all tests of this file, so its calls have to be cleared before each of them.
 */
const logEvent = jest.spyOn(usageAnalytics, 'logEvent');
const countEvents = (event: string) => logEvent.mock.calls.filter(([name]) => name === event).length;

beforeEach(async () => {
  logEvent.mockClear();
  rider = await actAs();
  // Each test begins with an empty store.
  await AsyncStorage.clear();
  // `spyOn` returns an existing spy as it is, with its earlier calls, which would spoil the counts
  // below. The mocked result keeps the real recorder from being cleared.
  clear = jest.spyOn(recorder, 'clear').mockClear().mockResolvedValue();
});

/**
 * A straight way north, `step` in degrees: with 0.002, the latitudes are 43, 43.002, 43.004.
 * Different steps make the matched route distinguishable from the recorded positions.
 */
const createRoute = (count: number, step: number): LocationFix[] =>
  Array.from({ length: count }, (_, index) => ({
    coords: { latitude: 43 + index * step, longitude: 14 },
    timestamp: index,
  }));

type Picked = { readonly localMedia?: readonly LocalMedia[] };

/** Each ride starts at another time. */
let rideStart = 0;
/** The ride has enough positions for three windows. */
function finishRide(): FinishedRide {
  // The start also names the draft, as in `ride:1`. A new number keeps a ride from finding the
  // text of an earlier one.
  rideStart += 1;
  const timings = [{ start: rideStart, end: 9_000, end_reason: 'manual' as const }];
  // The mocked ride has nothing but its timings, hence the cast.
  jest.spyOn(recorder, 'getRide').mockReturnValue({ timings } as unknown as Ride);
  return {
    startTime: 0,
    endTime: new Date(2027, 0, 1, 11, 59).getTime(),
    coordinates: createRoute(1_000, 0.001),
    rawCoordinates: createRoute(650, 0.002),
    snapshot: '',
    timings,
    measurements: {
      avgSpeed: 20,
      maxSpeed: 40,
      distance: 1_000,
      elevationGain: 0,
      maxElevation: 0,
      ridingDuration: 60_000,
      totalDuration: 60_000,
    },
  };
}

/**
 * Pass the same store again to reopen the form with the draft that an earlier one left there.
 * Without it, the form gets a store of its own.
 */
async function open(initData: FinishedRide, { store, persistor } = createBrumoStore()) {
  await until(persistor.isRestored);
  store.dispatch(myProfile.updateMyProfile({ _id: rider.id }));
  const { unmount, navigation } = openScreens(
    { Notifications: null, ComposeTracking: Compose, PastActivities: null },
    [{ name: 'Notifications' }, { name: 'ComposeTracking', params: { initData } }],
    store,
  );
  // The form checks whether the photos of a draft are still on the device.
  await act(async () => {});
  // The form leads to this screen after a successful save, so the route tells whether the ride is
  // saved.
  const isSaved = () => navigation.getCurrentRoute()?.name === 'PastActivities';
  return { unmount, isSaved, store };
}

/**
 * Doesn't wait for the upload. A test has to wait for `isSaved`, or for an enabled Save button
 * after a failure.
 */
const save = () => act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Save' })));

/**
 * Reads the server's table directly, so it shows what was really published, whatever the form
 * believes. Deleted posts don't count.
 */
const rides = () =>
  localServices.services.tables.posts
    .group(rider.id)
    .filter(({ isDeleted }) => !isDeleted) as readonly (Post & {
    data: RidePostData;
  })[];

/** The rider leaves the form and rides on. Returns what they finish later. */
async function continueRide(ride: FinishedRide): Promise<FinishedRide> {
  // The first timing stays, so the ride keeps its start and with it its draft. The added one has
  // no end: the ride is running again.
  const timings = [...ride.timings, { start: 10_000 }];
  jest.spyOn(recorder, 'getRide').mockReturnValue({ timings } as unknown as Ride);
  // As the recorder does.
  await deleteUploadPlan(rider.id);
  // The steps are those of `finishRide`, so the longer ride begins with the positions of the
  // shorter one: 900 instead of 650 recorded, 1,400 instead of 1,000 matched.
  return {
    ...ride,
    timings,
    rawCoordinates: createRoute(900, 0.002),
    coordinates: createRoute(1_400, 0.001),
  };
}

test('an interrupted upload continues where it stopped, keeps the text, and creates one complete ride', async () => {
  const ride = finishRide();
  const brumo = createBrumoStore();
  const first = await open(ride, brumo);
  expect(screen.getByLabelText('Title').props.value).toBe('Morning Ride');
  fireEvent.changeText(screen.getByLabelText('Title'), 'Over the pass');

  await loseResponses(ActionTypes.CREATE_ACTIVITY);
  // The faults are used up in their order: two windows pass, and the third is answered with 500.
  await stageFault(ActionTypes.UPLOAD_COORDINATES_WINDOW, { times: 2 });
  await stageFault(ActionTypes.UPLOAD_COORDINATES_WINDOW, { status: 500 });
  await save();
  // The button is enabled again when the attempt is over. Before that, the checks below would
  // prove nothing.
  await until(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled());
  expect(first.isSaved()).toBe(false);
  // The recording is the only complete copy of the ride as long as the upload is unfinished.
  expect(clear).not.toHaveBeenCalled();
  expect(rides()).toEqual([]);
  // The command was sent three times, but counts as one save.
  const commands = await receivedCommands(ActionTypes.CREATE_ACTIVITY);
  expect(commands.filter((command) => command.rider === rider.id)).toHaveLength(3);
  expect(countEvents('activity_save')).toBe(1);

  // The rider closes the screen and finishes the ride again. The map service matches the route differently this time.
  // The last response gets lost.
  first.unmount();
  // Sharing `brumo` hands the draft on to the new form. The other route has 700 points instead of
  // 1,000.
  const second = await open({ ...ride, coordinates: createRoute(700, 0.0015) }, brumo);
  expect(screen.getByLabelText('Title').props.value).toBe('Over the pass');
  await stageFault(ActionTypes.UPLOAD_COORDINATES_WINDOW, { times: 1, drop: 'response' });
  await save();
  await until(second.isSaved);
  expect(clear).toHaveBeenCalledTimes(1);

  const [post, ...others] = rides();
  expect(others).toEqual([]);
  expect(post?.data.userContent.title).toBe('Over the pass');
  const { body } = await rider.request(`GET v2/activities/${post?.data.activityId}/coordinates`);
  // The first attempt's route counts, not the 700 points of the second: a continued upload must
  // not mix two versions. The server returns it without timestamps.
  expect(body).toEqual(ride.coordinates.map(({ coords }) => ({ coords })));
  const { windows = [] } = localServices.services.tables.rides.get(post?.data.activityId ?? '') ?? {};
  const sent = (await receivedCommands(ActionTypes.UPLOAD_COORDINATES_WINDOW)).map(({ data }) => data);
  // Joins the windows in the order in which the server's ride lists them. The result must be the
  // 650 recorded positions, with no gap and no repetition.
  const fixes = windows.flatMap((id) => sent.find((window) => window.id === id)?.coordinates);
  expect(fixes).toEqual(ride.rawCoordinates);
  // The first two windows are not sent again. The last one is, since its response got lost.
  expect(windows.map((id) => sent.filter((window) => window.id === id).length)).toEqual([1, 1, 2]);
});

test('a ride that the server refuses gets a new id for the next try', async () => {
  const { isSaved } = await open(finishRide());
  await stageFault(ActionTypes.CREATE_ACTIVITY, { status: 409 });
  await save();
  await until(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled());
  await save();
  await until(isSaved);
  // Every save logs the id that it uses, so the first is the refused one and the second belongs to
  // the next try.
  const [refusedId, id] = logEvent.mock.calls.flatMap(([name, parameters]) =>
    name === 'activity_save' ? parameters?.postId : [],
  );
  expect(id).toBe(rides()[0]?.data.activityId);
  expect(refusedId).not.toBe(id);
});

test('a ride that the server has, but did not confirm before it refused the rest, is saved once, with its latest text', async () => {
  const { isSaved } = await open(finishRide());
  await stageFault(ActionTypes.UPLOAD_COORDINATES_WINDOW, { times: 2 });
  // The third window arrives, which completes the ride on the server, but the answer is lost. The
  // repeated request then gets the 403, so the form takes the ride for refused.
  await stageFault(ActionTypes.UPLOAD_COORDINATES_WINDOW, { drop: 'response' });
  await stageFault(ActionTypes.UPLOAD_COORDINATES_WINDOW, { status: 403 });
  await save();
  await until(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled());
  fireEvent.changeText(screen.getByLabelText('Title'), 'Over the pass');
  await stageFault(ActionTypes.CREATE_ACTIVITY, { status: 409 });
  // One refusal for each of the three windows. Together with the refused creation, the second try
  // gets nothing but conflicts for a ride that already exists.
  await stageFault(ActionTypes.UPLOAD_COORDINATES_WINDOW, { status: 409, times: 3 });
  await save();
  await until(isSaved);
  // `toMatchObject` also compares the length of arrays, so a second copy of the ride would fail
  // here.
  expect(rides()).toMatchObject([{ data: { userContent: { title: 'Over the pass' } } }]);
});

test('a ride that its rider continues while it is being saved is only saved when it is complete', async () => {
  // The photos below are mere names without a file, and the form checks whether a draft's photos
  // still exist.
  jest.spyOn(temporaryFiles, 'fileExists').mockResolvedValue(true);
  const ride = finishRide();
  let longer: FinishedRide | undefined;
  const upload = jest.spyOn(fileUpload, 'uploadFile').mockImplementation(async ({ url, path }) => {
    // The first photo's upload is the moment at which the rider rides on, which deletes the upload
    // plan in the middle of the save. `??=` keeps later uploads from continuing the ride again.
    longer ??= await continueRide(ride);
    return fetch(url, { method: 'PUT', body: path });
  });
  const brumo = createBrumoStore();
  const pickPhoto = (name: string) => {
    // Must match the start that `finishRide` has set, so a ride has to be finished before a photo
    // is picked.
    const key = draftKey(rider.id, `ride:${rideStart}`);
    const { basis, form } = (brumo.store.getState().drafts[key] ?? { basis: {}, form: {} }) as Draft<Picked>;
    const localMedia = [
      ...(form.localMedia ?? []),
      { key: name, path: name, type: UploadTypes.image, sort: 0 },
    ];
    // Written to the store while no form is open. The rest of the form is kept, or the second
    // photo would erase the title.
    brumo.store.dispatch(drafts.saveDraft(key, { basis, form: { ...form, localMedia } }));
  };
  await until(brumo.persistor.isRestored);
  pickPhoto('first');
  const first = await open(ride, brumo);
  fireEvent.changeText(screen.getByLabelText('Title'), 'Over the pass');
  fireEvent(screen.getByRole('switch', { name: /speed/i }), 'valueChange', true);
  await loseResponses(ActionTypes.UPDATE_ACTIVITY);
  await save();
  await until(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled());
  expect(countEvents('activity_update')).toBe(1);
  expect(first.isSaved()).toBe(false);
  expect(clear).not.toHaveBeenCalled();
  // The shorter ride must not appear, although its upload had begun.
  expect(rides()).toEqual([]);

  first.unmount();
  pickPhoto('second');
  // `longer` is set by the mocked upload. The fallback would fail below, where 1,400 points are
  // expected.
  const second = await open(longer ?? ride, brumo);
  await save();
  await until(second.isSaved);
  expect(clear).toHaveBeenCalledTimes(1);
  expect(rides()).toHaveLength(1);
  const { body } = await rider.request(`GET v2/activities/${rides()[0]?.data.activityId}/coordinates`);
  expect(body).toHaveLength(1_400);
  expect(rides()[0]?.data.userContent).toMatchObject({ title: 'Over the pass', hideSpeeds: true });
  // The first photo is uploaded again for the longer ride, since the plan that knew of its upload
  // was deleted. The gallery must still show it once.
  expect(upload.mock.calls.map(([{ path }]) => path)).toEqual(['first', 'first', 'second']);
  expect(rides()[0]?.mediaGallery?.media).toHaveLength(2);
  expect(brumo.store.getState().drafts).toEqual({});
});

test('a form that opens with a longer ride while the shorter one is being saved continues with its text', async () => {
  const ride = finishRide();
  const brumo = createBrumoStore();
  // The delay keeps the save running while the form is closed and opened again.
  await stageFault(ActionTypes.UPLOAD_COORDINATES_WINDOW, { delayMs: 300 });
  const first = await open(ride, brumo);
  fireEvent.changeText(screen.getByLabelText('Title'), 'Over the pass');
  await save();
  // Closing the form earlier could come before the upload, and the test would miss the overlap.
  await until(() => expect(countEvents('activity_upload_coordinates')).toBe(1));
  first.unmount();

  const second = await open(await continueRide(ride), brumo);
  // The new form has to notice a save that it did not start itself. Its button comes back when
  // that save has ended.
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
  await until(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled());
  // The interrupted save must not leave the shorter ride behind.
  expect(rides()).toEqual([]);
  expect(second.isSaved()).toBe(false);
  await save();
  await until(second.isSaved);
  expect(rides()).toMatchObject([{ data: { userContent: { title: 'Over the pass' } } }]);
});

test('a ride that is saved without a connection waits for one, unless it is discarded meanwhile', async () => {
  const connect = mockConnection();
  // The discarded ride has to come first: both belong to the same rider, so a saved one would
  // already be counted in its turn.
  for (const isDiscarded of [true, false]) {
    connect(false);
    const { store, isSaved, unmount } = await open(finishRide());
    await save();
    // This text tells that the save is waiting for a connection, and has not failed.
    await until(() => expect(store.getState().notificationBar.uploadText).toMatch(/as soon as/));
    if (isDiscarded) {
      await deleteUploadPlan(rider.id);
      // Discarding has to end the waiting as well, or the form would stay blocked.
      await until(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled());
    }
    // The connection returns in both cases, since a discarded ride could only be sent by mistake
    // once there is one.
    connect(true);
    if (!isDiscarded) await until(isSaved);
    expect(rides()).toHaveLength(isDiscarded ? 0 : 1);
    unmount();
  }
});
