import { useEventListener } from 'expo';
import { type VideoPlayer as Player, useVideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { onHeadphonesUnplugged } from './headphones';
import { usePlayback } from './usePlayback';

export interface VideoPlayerProps {
  uri: string;
  isPlaying: boolean;
  isMuted: boolean;
  /** Starts again at the end. */
  isRepeating?: boolean;
  /** In seconds. */
  startAt?: number;
  /** Shows the system's playback controls. */
  hasControls?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Called when the video can be played, also if the browser loads it only then. */
  onLoad?: () => void;
  /** Called when the first frame is visible. */
  onShow?: () => void;
  /** Called several times a second with the position in seconds. */
  onProgress?: (seconds: number) => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
  /**
   * Called when playback stops although `isPlaying` is set: the headphones were unplugged, or the browser
   * doesn't allow sound.
   */
  onStop?: () => void;
  ref?: Ref<VideoCommands>;
}

export interface VideoCommands {
  seek: (seconds: number) => void;
  enterFullScreen: () => void;
}

/** Buffering also looks like a pause. Only one that is longer than this counts as stopped. */
const STOPPED_AFTER_MS = 500;

/**
 * Plays a video that fills its box. Music of other applications keeps playing, and the phone's silent switch is
 * ignored.
 */
export function VideoPlayer({
  uri,
  isPlaying: shouldPlay,
  isMuted,
  startAt = 0,
  isRepeating = false,
  hasControls = false,
  ...props
}: VideoPlayerProps) {
  const view = useRef<VideoView>(null);
  const [isFullScreen, setFullScreen] = useState(false);
  const player = useVideoPlayer(uri, (newPlayer) => {
    newPlayer.audioMixingMode = 'mixWithOthers';
    newPlayer.timeUpdateEventInterval = 0.25;
    newPlayer.currentTime = startAt;
    newPlayer.loop = isRepeating;
    // With a repeating video, the phone would never lock.
    newPlayer.keepScreenOnWhilePlaying = !isRepeating;
  });

  useEffect(() => {
    setPlayerValues(player, { muted: isMuted });
  }, [player, isMuted]);
  const isPlaying = usePlayback(player, shouldPlay);

  const stopTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const reportStop = useEffectEvent(() => props.onStop?.());
  useEffect(() => {
    if (!isPlaying) return;
    const unsubscribe = onHeadphonesUnplugged(() => reportStop());
    return () => {
      unsubscribe();
      // Phones pause the player before they report that the application goes to the background.
      clearTimeout(stopTimer.current);
    };
  }, [isPlaying]);
  useEventListener(player, 'playingChange', (playback) => {
    clearTimeout(stopTimer.current);
    if (playback.isPlaying || !isPlaying) return;
    stopTimer.current = setTimeout(() => {
      const isAtEnd = player.currentTime + 0.5 >= player.duration;
      if (!player.playing && player.status === 'readyToPlay' && !isAtEnd) props.onStop?.();
    }, STOPPED_AFTER_MS);
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => props.onProgress?.(currentTime));
  useEventListener(player, 'playToEnd', () => props.onEnd?.());
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'readyToPlay') props.onLoad?.();
    if (error) props.onError?.(new Error(error.message));
  });

  useImperativeHandle(props.ref, () => ({
    seek: (seconds) => setPlayerValues(player, { currentTime: seconds }),
    enterFullScreen: () => void view.current?.enterFullscreen(),
  }));

  return (
    <VideoView
      ref={view}
      player={player}
      contentFit={isFullScreen ? 'contain' : 'cover'}
      // Without controls, iPhones have no way back from the full screen.
      nativeControls={hasControls || isFullScreen}
      onFullscreenEnter={() => setFullScreen(true)}
      onFullscreenExit={() => setFullScreen(false)}
      // Android's default surface neither rotates nor scrolls with the list.
      surfaceType="textureView"
      style={props.style}
      onFirstFrameRender={props.onShow}
    />
  );
}

/** Players are controlled by assigning their properties. */
function setPlayerValues(player: Player, values: Partial<Pick<Player, 'muted' | 'currentTime'>>) {
  Object.assign(player, values);
}
