import { Image } from 'expo-image';
import { type ImageStyle, Platform, type StyleProp, type ViewProps } from 'react-native';
import type { Size } from './panZoomGeometry';

export interface PictureProps extends Omit<ViewProps, 'children' | 'style'> {
  /** A bundled picture, or the address of another one. */
  source?: number | { readonly uri?: string };
  /** Whether the picture covers its box and is cropped, or fits inside it. */
  contentFit?: 'cover' | 'contain';
  /** Fades in over the background. */
  isFading?: boolean;
  style?: StyleProp<ImageStyle>;
  /** Called with the picture's original size. */
  onLoad?: (size: Size) => void;
  onError?: () => void;
}

export const FADE_MS = 200;

/** Shows a picture and caches it on the device. */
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
    // Makes the label available to screen readers.
    accessible={Boolean(view.accessibilityLabel)}
    source={typeof source === 'object' ? { uri: toAddress(source.uri ?? '') } : source}
    contentFit={contentFit}
    transition={isFading ? FADE_MS : null}
    onLoad={onLoad && (({ source: { width, height } }) => onLoad({ width, height }))}
    onError={onError && (() => onError())}
  />
);

/** Android only accepts a file's path as a "file://" address. */
const toAddress = (uri: string): string =>
  Platform.OS === 'android' && uri && !/^(https?|file):\/\//.test(uri) ? `file://${uri}` : uri;
