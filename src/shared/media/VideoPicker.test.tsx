import { act, fireEvent, screen } from '@testing-library/react-native';
import { Pressable } from 'react-native';
import { createBrumoStore } from '@/appStore';
import { configService } from '@/core/config/configService';
import { setCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import * as actionSheet from '@/platform/actionSheet';
import * as alerts from '@/platform/alerts';
import { PlatformFailure } from '@/platform/failure';
import { mediaPicker, type PickedMedia } from '@/platform/mediaPicker';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { renderInApp } from '../../../test/render';
import { VideoPicker } from './VideoPicker';

const video: PickedMedia = {
  path: 'file:///ride.MOV',
  mime: 'video/quicktime',
  width: 1920,
  height: 1080,
  size: 800_000_000,
  duration: 600_000,
};
const config = {
  ...configService.unsafeConfig(),
  VIDEO_ABSOLUTE_MAX_DURATION_MS: 900_000,
  VIDEO_INCREASED_DURATION_USERS: 'ada,ida',
  VIDEO_INCREASED_MAX_DURATION_MS: 1_200_000,
};

const wrongFormat = 'We don’t support that video format. Please upload another video file type.';
const tooLong = (limit: string) =>
  `Currently you can upload videos up to ${limit} in length. Please try shortening your video.`;
const unreadable = "We couldn't process this video. Please try another.";
const tooBig = 'Your video is too big for us to upload. Please try shortening or compressing your video.';

const accepted = undefined;
const minutes = (count: number) => count * 60_000;

test.each<[string, Partial<PickedMedia>, string | undefined, { maximum?: number; rider?: string }?]>([
  ['at every limit', {}, accepted],
  ['of another format, too long and too big', { path: 'a.avi', duration: 1e9, size: 1e12 }, wrongFormat],
  ['of another format, which browsers cannot read', { path: 'a.avi', width: 0, duration: 0 }, wrongFormat],
  ['that is none in spite of its name', { width: 0, duration: 0 }, unreadable],
  ['whose pictures only the server can read', { width: 0 }, accepted],
  ['without an extension', { path: 'videos.old/ride' }, wrongFormat],
  ['whose name has no extension', { path: 'copy.mp4', name: 'ride' }, accepted],
  ['whose format only its name shows', { path: 'blob:http://x.y/1', name: 'ride.mp4' }, accepted],
  ['a millisecond too long, and too big', { duration: 600_001, size: 1e12 }, tooLong('10 minutes')],
  ['longer than 35 s', { duration: 40_000 }, tooLong('30 seconds'), { maximum: 35_000 }],
  ['longer than 2 minutes', { duration: minutes(3) }, tooLong('2 minutes'), { maximum: minutes(2) }],
  ['of unknown length', { duration: undefined }, accepted],
  ['of an endless length', { duration: Number.POSITIVE_INFINITY }, accepted],
  ['of an administrator', { duration: minutes(15) }, accepted, { rider: 'admin' }],
  ['of a listed administrator', { duration: minutes(16) }, tooLong('10 minutes'), { rider: 'ada' }],
  ['of a listed rider', { duration: minutes(20) }, accepted, { rider: 'ida' }],
  ['a byte too big', { size: 800_000_001 }, tooBig],
])('a video %s', async (_, differences, message, ...[setting]) => {
  const { maximum = minutes(10), rider = 'tom' } = setting ?? {};
  jest.spyOn(configService, 'unsafeConfig').mockReturnValue({ ...config, VIDEO_MAX_DURATION_MS: maximum });
  setCurrentUserId(rider);
  const picked = { ...video, ...differences };
  expect(await pick(async () => [picked], rider.startsWith('ad'))).toEqual({
    passedOn: message ? [] : [[[picked]]],
    alerts: message ? [expect.objectContaining({ title: 'Oops', message })] : [],
    logged: 0,
  });
});

test.each<[string, () => Promise<PickedMedia[]>, { alerts: string[]; logged: number }]>([
  ['a cancelled choice', async () => [], { alerts: [], logged: 1 }],
  [
    'a refused camera',
    () => Promise.reject(new PlatformFailure('refused', 'No camera')),
    { alerts: ["We don't have permission to access your camera and videos."], logged: 0 },
  ],
  ['any other failure', () => Promise.reject(new Error('No memory')), { alerts: [unreadable], logged: 1 }],
])('%s passes on nothing', async (_, open, { alerts, logged }) => {
  expect(await pick(open)).toEqual({
    passedOn: [],
    alerts: alerts.map((message) => expect.objectContaining({ message: expect.stringContaining(message) })),
    logged,
  });
});

async function pick(open: () => Promise<PickedMedia[]>, isAdmin = false) {
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(0);
  jest.spyOn(mediaPicker, 'openCamera').mockImplementation(open);
  const showAlert = jest.spyOn(alerts, 'showAlert').mockClear().mockReturnValue();
  const logError = jest.spyOn(logger, 'error').mockClear().mockReturnValue();
  const setVideo = jest.fn();
  const loading: boolean[] = [];
  const { store } = createBrumoStore();
  store.dispatch(actionCreators.updateMyProfile({ isAdmin }));

  renderInApp(
    <VideoPicker videoSetter={setVideo} setMediaLoading={(isLoading) => loading.push(isLoading)}>
      {({ onPress }) => <Pressable role="button" onPress={onPress} />}
    </VideoPicker>,
    store,
  );
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(loading).toEqual([true, false]);
  return {
    passedOn: setVideo.mock.calls,
    alerts: showAlert.mock.calls.map(([alert]) => alert),
    logged: logError.mock.calls.length,
  };
}
