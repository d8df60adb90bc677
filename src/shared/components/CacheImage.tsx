import { Image, type ImageProps } from 'expo-image';

export interface CacheImageProps extends Omit<ImageProps, 'source'> {
  /** A picture that comes with the application, or the address of another. */
  source?: number | { readonly uri?: string };
}

/** A picture that is kept on the phone once it was loaded. */
export const CacheImage = ({ source, ...image }: CacheImageProps) => (
  <Image {...image} source={typeof source === 'object' ? { uri: source.uri ?? '' } : source} />
);
