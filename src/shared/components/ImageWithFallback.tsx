import type { ComponentType, ReactNode } from 'react';

interface Source {
  readonly uri?: string;
}

type ImageWithFallbackProps<Shared extends object> = Shared & {
  /** False shows the fallback without trying to load the picture. */
  condition?: boolean;
  source?: Source;
  onError?: () => void;
  /** Has to show `fallback` when it can't load the picture. */
  Image: ComponentType<Shared & { source: Source; onError?: () => void; fallback?: ReactNode }>;
  Fallback: ComponentType<Shared>;
};

/** Shows the picture, or `Fallback` when there is none or it fails to load. Both get all other props. */
export function ImageWithFallback<Shared extends object>({
  condition = true,
  source,
  onError,
  Image,
  Fallback,
  ...shared
}: ImageWithFallbackProps<Shared>) {
  const sharedProps = shared as unknown as Shared;
  const fallback = <Fallback {...sharedProps} />;
  return condition && source?.uri ? (
    <Image {...sharedProps} source={source} onError={onError} fallback={fallback} />
  ) : (
    fallback
  );
}
