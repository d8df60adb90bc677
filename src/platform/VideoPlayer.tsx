import { useEventListener } from 'expo';
import { type VideoPlayer as Player, useVideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { onHeadphonesUnplugged } from './headphones';
import { usePlayback } from './usePlayback';

export interface VideoPlayerProps {
  uri: string;
  isPlaying: boolean;
  isMuted: boolean;
  /** Begins anew at its end. */
  isRepeating?: boolean;
  /** In seconds. */
  startAt?: number;
  /** The system's own buttons. */
  hasControls?: boolean;
  style?: StyleProp<ViewStyle>;
  /** There is something to see. */
  onShow?: () => void;
  /** Told several times a second how far it is, in seconds. */
  onProgress?: (seconds: number) => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
  /** It should play, but not now: the headphones were pulled out, or the browser allows no sound. */
  onStop?: () => void;
  ref?: Ref<VideoCommands>;
}

export interface VideoCommands {
  seek: (seconds: number) => void;
  fillScreen: () => void;
}

/** Waiting for more of the video looks like standing still for a moment, in milliseconds. */
const STANDSTILL_MS = 500;

/** Plays a video that fills its box. It lets others go on playing music, and is heard also with the phone's bell off. */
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
  const player = useVideoPlayer(uri, (made) => {
    made.audioMixingMode = 'mixWithOthers';
    made.timeUpdateEventInterval = 0.25;
    made.currentTime = startAt;
    made.loop = isRepeating;
  });

  useEffect(() => {
    change(player, { muted: isMuted });
  }, [player, isMuted]);
  const isPlaying = usePlayback(player, shouldPlay);

  const standstill = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = useEffectEvent(() => props.onStop?.());
  useEffect(() => {
    if (!isPlaying) return;
    const endListening = onHeadphonesUnplugged(() => stop());
    return () => {
      endListening();
      // Phones pause the player before they tell that the application goes behind.
      clearTimeout(standstill.current);
    };
  }, [isPlaying]);
  useEventListener(player, 'playingChange', (change) => {
    clearTimeout(standstill.current);
    if (change.isPlaying || !isPlaying) return;
    standstill.current = setTimeout(() => {
      const isAtEnd = player.currentTime + 0.5 >= player.duration;
      if (!player.playing && player.status === 'readyToPlay' && !isAtEnd) props.onStop?.();
    }, STANDSTILL_MS);
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => props.onProgress?.(currentTime));
  useEventListener(player, 'playToEnd', () => props.onEnd?.());
  useEventListener(player, 'statusChange', ({ error }) => error && props.onError?.(new Error(error.message)));

  useImperativeHandle(props.ref, () => ({
    seek: (seconds) => change(player, { currentTime: seconds }),
    fillScreen: () => void view.current?.enterFullscreen(),
  }));

  return (
    <VideoView
      ref={view}
      player={player}
      contentFit="cover"
      nativeControls={hasControls}
      // Android's other surface does not turn and does not scroll with the list.
      surfaceType="textureView"
      style={props.style}
      onFirstFrameRender={props.onShow}
    />
  );
}

/** A player is told what to do by setting it. */
function change(player: Player, values: Partial<Pick<Player, 'muted' | 'currentTime'>>) {
  Object.assign(player, values);
}
