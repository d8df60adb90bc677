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
  const url = typeof source === 'object' ? source.uri : String(source);
  // The system may delete the local file. The picture is then downloaded.
  const [missingFileUrl, setMissingFileUrl] = useState<string>();
  const localFile = url && url !== missingFileUrl ? findUploadedFile(url) : undefined;
  const [failedUrl, setFailedUrl] = useState<string>();
  const hasFailed = failedUrl !== undefined && failedUrl === url;
  // A new address gets a new attempt, and so does the old one when it comes back.
  if (failedUrl !== undefined && !hasFailed) setFailedUrl(undefined);

  function handleError() {
    if (localFile) return setMissingFileUrl(url);
    setFailedUrl(url);
    onError?.();
  }
  if (!hasFailed)
    return <Picture {...picture} source={localFile ? { uri: localFile } : source} onError={handleError} />;
  return (
    <>
      {/* Keeps the layout. Browsers would show a broken image here. */}
      {fallback ?? <Picture {...picture} />}
      <RetryOnReconnect onReconnect={() => setFailedUrl(undefined)} />
    </>
  );
}

/** A component of its own, so that only failed pictures subscribe to the connection: there may be hundreds. */
function RetryOnReconnect({ onReconnect }: { onReconnect: () => void }) {
  useOnReconnect(onReconnect);
  return null;
}
