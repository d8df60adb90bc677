import { type ReactNode, useState } from 'react';
import { Picture, type PictureProps } from '@/platform/Picture';
import { useBackOnline } from '@/shared/hooks/useBackOnline';
import { findSentFile } from '@/shared/media/sentFiles';

export interface CacheImageProps extends PictureProps {
  /** Stands in its place as long as it can't be loaded. */
  fallback?: ReactNode;
}

/**
 * A picture. What this device has sent itself it need not load: it is there at once, and without a connection. What could not
 * be loaded comes with the next connection.
 */
export function CacheImage({ source, onError, fallback, ...picture }: CacheImageProps) {
  const address = typeof source === 'object' ? source.uri : String(source);
  // The system may have cleared the file away.
  const [lost, setLost] = useState<string>();
  const file = address && address !== lost ? findSentFile(address) : undefined;
  const [failed, setFailed] = useState<string>();
  // Another address is another try, also when it comes back later.
  if (failed !== undefined && failed !== address) setFailed(undefined);

  function fail() {
    if (file) return setLost(address);
    setFailed(address);
    onError?.();
  }
  if (failed === undefined || failed !== address)
    return <Picture {...picture} source={file ? { uri: file } : source} onError={fail} />;
  return (
    <>
      {/* Its place stays. Browsers would draw a torn picture there. */}
      {fallback ?? <Picture {...picture} />}
      <Reload onBackOnline={() => setFailed(undefined)} />
    </>
  );
}

/** Only pictures that are missing listen for a connection: there may be hundreds. */
function Reload({ onBackOnline }: { onBackOnline: () => void }) {
  useBackOnline(onBackOnline);
  return null;
}
