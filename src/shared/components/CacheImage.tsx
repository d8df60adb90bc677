import { useState } from 'react';
import { Picture, type PictureProps } from '@/platform/Picture';
import { useBackOnline } from '@/shared/hooks/useBackOnline';
import { findSentFile } from '@/shared/media/sentFiles';

export type { PictureProps as CacheImageProps } from '@/platform/Picture';

/**
 * A picture. What this device has sent itself it need not load: it is there at once, and without a connection. What could not
 * be loaded comes with the next connection.
 */
export function CacheImage({ source, onError, ...picture }: PictureProps) {
  const address = typeof source === 'object' ? source.uri : undefined;
  // The system may have cleared the file away.
  const [lost, setLost] = useState<string>();
  const file = address && address !== lost ? findSentFile(address) : undefined;
  const [hasFailed, setFailed] = useState(false);
  const [reloads, setReloads] = useState(0);

  function fail() {
    if (file) return setLost(address);
    setFailed(true);
    onError?.();
  }
  function reload() {
    setFailed(false);
    setReloads(reloads + 1);
  }
  return (
    <>
      <Picture key={reloads} {...picture} source={file ? { uri: file } : source} onError={fail} />
      {hasFailed && <Reload onBackOnline={reload} />}
    </>
  );
}

/** Only pictures that are missing listen for a connection: there may be hundreds. */
function Reload({ onBackOnline }: { onBackOnline: () => void }) {
  useBackOnline(onBackOnline);
  return null;
}
