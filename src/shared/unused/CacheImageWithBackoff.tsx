import { useState } from 'react';
import { CacheImage } from '@/shared/components/CacheImage';
import { useTimeout } from '@/shared/hooks/useTimeout';

interface CacheImageWithBackoffProps {
  url?: string;
  imageWidth: number;
  imageHeight: number;
  onLoad?: () => void;
  /** Called when the last attempt has failed. */
  onError?: () => void;
  maxRetries?: number;
  /** The delay before the first retry, in milliseconds. It doubles with each further one. */
  initialBackoff?: number;
}

/** A picture that is retried with exponential backoff: the server may still be processing it. */
export function CacheImageWithBackoff(props: CacheImageWithBackoffProps) {
  const { url, imageWidth: width, imageHeight: height, onLoad, onError, maxRetries, initialBackoff } = props;
  const [failures, setFailures] = useState(0);
  const [isPausing, setIsPausing] = useState(false);
  const canRetry = failures <= (maxRetries || 0);
  useTimeout(
    () => setIsPausing(false),
    isPausing && canRetry ? (initialBackoff || 500) * 2 ** (failures - 1) : null,
  );

  if (!url || isPausing) return null;
  return (
    <CacheImage
      source={{ uri: url }}
      style={{ width, height }}
      onLoad={onLoad}
      onError={() => {
        setIsPausing(true);
        setFailures(failures + 1);
        if (failures >= (maxRetries || 0)) onError?.();
      }}
    />
  );
}
