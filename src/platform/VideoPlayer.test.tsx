import { act, render } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { mockAppState } from '../../test/mockAppState';
import { BackgroundVideo } from './BackgroundVideo';
import { VideoPlayer } from './VideoPlayer';

/** An event emitter like those of native modules. */
const mockEmitter = () => {
  const listeners: Record<string, ((event?: object) => void) | undefined> = {};
  return {
    addListener(event: string, listener: () => void) {
      listeners[event] = listener;
      return { remove: () => delete listeners[event] };
    },
    emit: (event: string, body?: object) => listeners[event]?.(body),
  };
};
const mockHeadphones = mockEmitter();
const mockPlayer = {
  ...mockEmitter(),
  playing: false,
  status: 'readyToPlay',
  currentTime: 1,
  duration: 60,
  play: () => mockPlayer.setPlaying(true),
  pause: () => mockPlayer.setPlaying(false),
  setPlaying(isPlaying: boolean) {
    if (mockPlayer.playing === isPlaying) return;
    mockPlayer.playing = isPlaying;
    mockPlayer.emit('playingChange', { isPlaying });
  },
};
jest.mock('expo-video', () => ({ VideoView: 'VideoView', useVideoPlayer: () => mockPlayer }));
jest.mock('expo', () =>
  Object.create(jest.requireActual('expo'), { requireNativeModule: { value: () => mockHeadphones } }),
);

const onStop = jest.fn();
const player = <VideoPlayer uri="https://media/one" isPlaying isMuted={false} onStop={onStop} />;
const wait = () => act(() => jest.advanceTimersByTime(5_000));
beforeEach(() => {
  onStop.mockClear();
  mockPlayer.playing = false;
});

test.each([
  ['the player', player],
  ['the background', <BackgroundVideo key="" source={1} isPlaying onShow={() => {}} />],
])('%s continues when the rider comes back from another application', (_, video) => {
  const setAppState = mockAppState();
  render(video);
  mockPlayer.pause();
  setAppState('background');
  wait();
  expect(mockPlayer.playing).toBe(false);
  setAppState('active');
  wait();
  expect(mockPlayer.playing).toBe(true);
  expect(onStop).not.toHaveBeenCalled();
});

test.each([
  ['ios', () => mockPlayer.pause()],
  ['android', () => mockHeadphones.emit('unplugged')],
] as const)('reports that the headphones were unplugged: %s', (system, unplug) => {
  jest.replaceProperty(Platform, 'OS', system);
  render(player);
  act(unplug);
  wait();
  expect(onStop).toHaveBeenCalledTimes(1);
});
