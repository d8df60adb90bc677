import { type ReactNode, useState } from 'react';
import { Picture, type PictureProps } from '@/platform/Picture';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import { findUploadedFile } from '@/shared/media/uploadedFiles';

export interface CacheImageProps extends PictureProps {
  /** Shown while the picture can't be loaded. */
  fallback?: ReactNode;
}

/**
 * A picture. Those that this device has uploaded are shown from its own file, without a download. Failed downloads are
 * retried when the connection is back.
 */
export function CacheImage({ source, onError, fallback, ...picture }: CacheImageProps) {
  const address = typeof source === 'object' ? source.uri : String(source);
  // The address whose local file the system has deleted.
  const [lost, setLost] = useState<string>();
  const file = address && address !== lost ? findUploadedFile(address) : undefined;
  const [failed, setFailed] = useState<string>();
  // A new address gets a new attempt, and so does the old one when it comes back.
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
      {/* Keeps the layout. Browsers would show a broken image here. */}
      {fallback ?? <Picture {...picture} />}
      <Reload onReconnect={() => setFailed(undefined)} />
    </>
  );
}

/** A component of its own, so that only failed pictures subscribe to the connection: there may be hundreds. */
function Reload({ onReconnect }: { onReconnect: () => void }) {
  useOnReconnect(onReconnect);
  return null;
}
