import { useState } from 'react';
import { Picture, type PictureProps } from '@/platform/Picture';
import { findSentFile } from '@/shared/media/sentFiles';

export type { PictureProps as CacheImageProps } from '@/platform/Picture';

/** A picture. What this device has sent itself it need not load: it is there at once, and without a connection. */
export function CacheImage({ source, onError, ...picture }: PictureProps) {
  const address = typeof source === 'object' ? source.uri : undefined;
  // The system may have cleared the file away.
  const [lost, setLost] = useState<string>();
  const file = address && address !== lost ? findSentFile(address) : undefined;
  return (
    <Picture
      {...picture}
      source={file ? { uri: file } : source}
      onError={file ? () => setLost(address) : onError}
    />
  );
}
