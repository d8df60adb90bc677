import { ImageBackground } from 'expo-image';
import { StyleSheet } from 'react-native';
import { CacheImage, type CacheImageProps } from '@/shared/components/CacheImage';

interface DefaultSourceImageProps extends Omit<CacheImageProps, 'defaultSource'> {
  /** A picture that is part of the application. */
  defaultSource: number;
}

/** Shows the default picture until the other one is loaded, and when that fails. */
export const DefaultSourceImage = ({ defaultSource, style, ...image }: DefaultSourceImageProps) => (
  <ImageBackground source={defaultSource} style={[{ overflow: 'hidden' }, style]}>
    <CacheImage {...image} style={StyleSheet.absoluteFill} />
  </ImageBackground>
);
