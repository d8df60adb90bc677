import { act, render } from '@testing-library/react-native';
import { stageAppState } from '../../test/stageAppState';
import { BackgroundVideo } from './BackgroundVideo';
import { VideoPlayer } from './VideoPlayer';

const mockListeners: Record<string, ((event: object) => void) | undefined> = {};
/** Tells what happens to it, as the native one does. */
const mockPlayer = {
  addListener(event: string, listener: () => void) {
    mockListeners[event] = listener;
    return { remove: () => delete mockListeners[event] };
  },
  playing: false,
  status: 'readyToPlay',
  currentTime: 1,
  duration: 60,
  play: () => mockPlayer.turn(true),
  pause: () => mockPlayer.turn(false),
  turn(isPlaying: boolean) {
    if (mockPlayer.playing === isPlaying) return;
    mockPlayer.playing = isPlaying;
    mockListeners.playingChange?.({ isPlaying });
  },
};
jest.mock('expo-video', () => ({ VideoView: 'VideoView', useVideoPlayer: () => mockPlayer }));

const onStop = jest.fn();
const player = <VideoPlayer uri="https://media/one" isPlaying isMuted={false} onStop={onStop} />;
const waitLong = () => act(() => jest.advanceTimersByTime(5_000));
beforeEach(() => {
  onStop.mockClear();
  mockPlayer.playing = false;
});

test.each([
  ['the player', player],
  ['the background', <BackgroundVideo key="" source={1} isPlaying onShow={() => {}} />],
])('%s goes on when the rider comes back from another application', (_, video) => {
  const turnTo = stageAppState();
  render(video);
  mockPlayer.pause();
  turnTo('background');
  waitLong();
  expect(mockPlayer.playing).toBe(false);
  turnTo('active');
  waitLong();
  expect(mockPlayer.playing).toBe(true);
  expect(onStop).not.toHaveBeenCalled();
});

test('tells that the headphones were pulled out', () => {
  render(player);
  act(mockPlayer.pause);
  waitLong();
  expect(onStop).toHaveBeenCalledTimes(1);
});
