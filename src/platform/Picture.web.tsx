import type { CSSProperties, SyntheticEvent } from 'react';
import { LightView } from './lightViews';
import type { PictureProps } from './Picture';

/** The browser loads what is near the visible part of the page, and keeps it. */
export function Picture({
  source,
  contentFit = 'cover',
  isFading,
  accessibilityLabel = '',
  style,
  onLoad,
  onError,
  ...view
}: PictureProps) {
  const uri = typeof source === 'object' ? source.uri : source && String(source);
  function show({ currentTarget: image }: SyntheticEvent<HTMLImageElement>) {
    if (isFading) {
      // Most load before a rider comes to them, and a fade that nobody sees costs as much as any other.
      if (image.getBoundingClientRect().top > innerHeight) image.style.transition = 'none';
      // Without drawing anything anew: a list has many pictures.
      image.style.opacity = '1';
    }
    onLoad?.({ width: image.naturalWidth, height: image.naturalHeight });
  }
  return (
    <LightView {...view} style={[clipped, style]}>
      {uri && (
        <img
          // The one before stays until this one is loaded. Only a picture in a list for riders would be somebody else's.
          key={isFading ? undefined : uri}
          alt={accessibilityLabel}
          loading="lazy"
          decoding="async"
          draggable={false}
          src={uri}
          style={{ ...filling, objectFit: contentFit, ...(isFading && hidden) }}
          onLoad={show}
          onError={onError}
        />
      )}
    </LightView>
  );
}

const clipped = { overflow: 'hidden' } as const;
const filling: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };
const hidden: CSSProperties = { opacity: 0, transition: 'opacity 200ms' };
