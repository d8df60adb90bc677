import { type CSSProperties, useEffect, useRef } from 'react';
import type { BackgroundVideoProps } from './BackgroundVideo';

/**
 * Uses the browser's video element, since expo-video doesn't handle a play request that is interrupted by a
 * pause.
 */
export function BackgroundVideo({ source, isPlaying, onShow }: BackgroundVideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // A browser may refuse to play, for instance to save the battery. Then the picture behind the video stays
    // visible.
    if (isPlaying) video.current?.play().catch(() => {});
    else video.current?.pause();
  }, [isPlaying]);

  return <video ref={video} src={String(source)} muted loop playsInline onPlaying={onShow} style={filling} />;
}

const filling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};
