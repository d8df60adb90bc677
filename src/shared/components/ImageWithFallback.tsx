import type { ComponentType } from 'react';

interface Source {
  readonly uri?: string;
}

type ImageWithFallbackProps<Shared extends object> = Shared & {
  /** Whether the picture is to be tried at all: false after it failed, say. */
  condition: boolean;
  source?: Source;
  onError?: () => void;
  Image: ComponentType<Shared & { source: Source; onError?: () => void }>;
  Fallback: ComponentType<Shared>;
};

/** The picture where there is one, and something else where there is none. All other inputs go to what is drawn. */
export function ImageWithFallback<Shared extends object>({
  condition,
  source,
  onError,
  Image,
  Fallback,
  ...shared
}: ImageWithFallbackProps<Shared>) {
  const look = shared as unknown as Shared;
  return condition && source?.uri ? (
    <Image {...look} source={source} onError={onError} />
  ) : (
    <Fallback {...look} />
  );
}
