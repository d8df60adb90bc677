import { ImageBackground } from 'expo-image';
import { StyleSheet } from 'react-native';
import { CacheImage, type CacheImageProps } from '@/shared/components/CacheImage';

interface DefaultSourceImageProps extends Omit<CacheImageProps, 'defaultSource'> {
  /** Comes with the application. */
  defaultSource: number;
}

/** A picture over one that is there at once, and that stays where the other does not load. */
export const DefaultSourceImage = ({ defaultSource, style, ...image }: DefaultSourceImageProps) => (
  <ImageBackground source={defaultSource} style={[{ overflow: 'hidden' }, style]}>
    <CacheImage {...image} style={StyleSheet.absoluteFill} />
  </ImageBackground>
);
