import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { VideoPlayerProps } from './VideoPlayer';

/** The page's own element, as for the silent video of the first screen. */
export function VideoPlayer({
  uri,
  isPlaying,
  isMuted,
  startAt = 0,
  isRepeating,
  hasControls,
  style,
  ...props
}: VideoPlayerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const stop = useEffectEvent(() => props.onStop?.());

  useEffect(() => {
    const { current: element } = video;
    if (!isPlaying) element?.pause();
    // It is interrupted when it has to pause before it has begun.
    else element?.play().catch((error: Error) => error.name === 'NotAllowedError' && stop());
  }, [isPlaying]);

  useImperativeHandle(props.ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
    fillScreen: () => void video.current?.requestFullscreen(),
  }));

  return (
    <View style={style}>
      <video
        ref={video}
        src={uri}
        muted={isMuted}
        loop={isRepeating}
        controls={hasControls}
        playsInline
        preload="auto"
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
        onLoadedMetadata={({ currentTarget }) => {
          currentTarget.currentTime = startAt;
        }}
        onLoadedData={props.onShow}
        onTimeUpdate={({ currentTarget }) => props.onProgress?.(currentTarget.currentTime)}
        onEnded={props.onEnd}
        onError={({ currentTarget }) =>
          props.onError?.(new Error(currentTarget.error?.message || 'The video does not play'))
        }
      />
    </View>
  );
}
