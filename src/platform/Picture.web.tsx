import type { CSSProperties, SyntheticEvent } from 'react';
import { LightView } from './lightViews';
import type { PictureProps } from './Picture';

/** The browser loads pictures when they come near the viewport, and caches them. */
export function Picture({
  source,
  contentFit = 'cover',
  isFading,
  keepsPrevious = isFading,
  accessibilityLabel = '',
  blurRadius,
  style,
  onLoad,
  onError,
  ...view
}: PictureProps) {
  const uri = typeof source === 'object' ? source.uri : source && String(source);
  function handleLoad({ currentTarget: image }: SyntheticEvent<HTMLImageElement>) {
    if (isFading) {
      // Most pictures load before they are scrolled into view. Fading those would cost time and nobody would
      // see it.
      if (image.getBoundingClientRect().top > innerHeight) image.style.transition = 'none';
      // Set directly to avoid a re-render: a list has many pictures.
      image.style.opacity = '1';
    }
    onLoad?.({ width: image.naturalWidth, height: image.naturalHeight });
  }
  return (
    <LightView {...view} style={[clipped, style]}>
      {uri && (
        <img
          // By default a picture is replaced at once: in lists of riders, the previous one would show somebody else.
          key={keepsPrevious ? undefined : uri}
          alt={accessibilityLabel}
          loading="lazy"
          decoding="async"
          draggable={false}
          src={uri}
          style={{ ...filling, objectFit: contentFit, ...(isFading && hidden), ...blur(blurRadius) }}
          onLoad={handleLoad}
          onError={onError}
        />
      )}
    </LightView>
  );
}

/** Enlarged, since the edges of a blurred picture are transparent. */
const blur = (radius?: number): CSSProperties | undefined =>
  radius ? { filter: `blur(${radius}px)`, transform: 'scale(1.1)' } : undefined;

const clipped = { overflow: 'hidden' } as const;
const filling: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };
const hidden: CSSProperties = { opacity: 0, transition: 'opacity 200ms' };
