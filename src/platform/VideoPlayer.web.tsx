import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { VideoPlayerProps } from './VideoPlayer';

/** Uses the browser's video element, for the same reason as `BackgroundVideo.web.tsx`. */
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
  const reportStop = useEffectEvent(() => props.onStop?.());

  useEffect(() => {
    const { current: element } = video;
    if (!isPlaying) element?.pause();
    // Other errors are harmless: `play()` also rejects when a pause interrupts it.
    else element?.play().catch((error: Error) => error.name === 'NotAllowedError' && reportStop());
  }, [isPlaying]);

  useImperativeHandle(props.ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
    enterFullScreen: () => void video.current?.requestFullscreen(),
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
          props.onLoad?.();
        }}
        // iPhones load nothing before the rider's tap.
        onSuspend={props.onLoad}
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
