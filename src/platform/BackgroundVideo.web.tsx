import { type CSSProperties, useEffect, useRef } from 'react';
import type { BackgroundVideoProps } from './BackgroundVideo';

/** The page's own element: the phones' package leaves it to the page when a video ends before it has begun. */
export function BackgroundVideo({ source, isPlaying, onShow }: BackgroundVideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // A browser may refuse, for instance to save the battery. Then the picture behind it stays.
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
