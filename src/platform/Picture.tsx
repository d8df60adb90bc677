import { Image } from 'expo-image';
import { type ImageStyle, Platform, type StyleProp, type ViewProps } from 'react-native';
import type { Size } from './panZoomGeometry';

export interface PictureProps extends Omit<ViewProps, 'children' | 'style'> {
  /** A picture that comes with the application, or the address of another. */
  source?: number | { readonly uri?: string };
  /** Whether the picture fills its box, which cuts it, or lies in it whole. */
  contentFit?: 'cover' | 'contain';
  /** Comes up softly over what its box is filled with. */
  isFading?: boolean;
  style?: StyleProp<ImageStyle>;
  /** Told the size of the picture itself. */
  onLoad?: (size: Size) => void;
  onError?: () => void;
}

export const FADE_MS = 200;

/** A picture that is kept on the phone once it was loaded. */
export const Picture = ({
  source,
  contentFit = 'cover',
  isFading,
  onLoad,
  onError,
  ...view
}: PictureProps) => (
  <Image
    {...view}
    // Otherwise phones keep to themselves what it shows.
    accessible={Boolean(view.accessibilityLabel)}
    source={typeof source === 'object' ? { uri: toAddress(source.uri ?? '') } : source}
    contentFit={contentFit}
    transition={isFading ? FADE_MS : null}
    onLoad={onLoad && (({ source: { width, height } }) => onLoad({ width, height }))}
    onError={onError && (() => onError())}
  />
);

/** Android takes the path of a file for one only when the address says so. */
const toAddress = (uri: string): string =>
  Platform.OS === 'android' && uri && !/^(https?|file):\/\//.test(uri) ? `file://${uri}` : uri;
