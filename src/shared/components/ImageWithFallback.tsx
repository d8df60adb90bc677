import type { ComponentType, ReactNode } from 'react';

interface Source {
  readonly uri?: string;
}

type ImageWithFallbackProps<Shared extends object> = Shared & {
  /** Whether the picture is to be tried at all. */
  condition?: boolean;
  source?: Source;
  onError?: () => void;
  /** Shows `fallback` as long as it can't load the picture. */
  Image: ComponentType<Shared & { source: Source; onError?: () => void; fallback?: ReactNode }>;
  Fallback: ComponentType<Shared>;
};

/** The picture where there is one that loads, and something else where there is none. All other inputs go to what is drawn. */
export function ImageWithFallback<Shared extends object>({
  condition = true,
  source,
  onError,
  Image,
  Fallback,
  ...shared
}: ImageWithFallbackProps<Shared>) {
  const look = shared as unknown as Shared;
  const fallback = <Fallback {...look} />;
  return condition && source?.uri ? (
    <Image {...look} source={source} onError={onError} fallback={fallback} />
  ) : (
    fallback
  );
}
