import { Image } from 'expo-image';
import { useState } from 'react';
import { type ImageStyle, Platform, type StyleProp, type ViewProps } from 'react-native';
import type { Size } from './panZoomGeometry';

export interface PictureProps extends Omit<ViewProps, 'children' | 'style'> {
  /** A bundled picture, or the address of another one. */
  source?: number | { readonly uri?: string };
  /** Whether the picture covers its box and is cropped, or fits inside it. */
  contentFit?: 'cover' | 'contain';
  /** Fades in over the background. */
  isFading?: boolean;
  /** Shows the previous picture until the next one has loaded. Phones always do, and so do fading pictures. */
  keepsPrevious?: boolean;
  /** In points. */
  blurRadius?: number;
  style?: StyleProp<ImageStyle>;
  /** Called with the picture's original size. */
  onLoad?: (size: Size) => void;
  onError?: () => void;
}

const FADE_MS = 200;

// In bytes. Android has such limits by itself, iOS has none. The memory holds some 28 pictures of 1200 × 1200 pixels.
if (Platform.OS === 'ios') Image.configureCache({ maxMemoryCost: 160_000_000, maxDiskSize: 500_000_000 });

/** The fading pictures that have been shown since the start. */
const shownPictures = new Set<string | number | undefined>();

/** Shows a picture and caches it on the device. */
export function Picture({
  source,
  contentFit = 'cover',
  isFading,
  keepsPrevious: _keepsPrevious,
  onLoad,
  onError,
  ...view
}: PictureProps) {
  const key = typeof source === 'object' ? source.uri : source;
  // A picture that is shown again, for instance after a change of the tab, doesn't fade.
  const [isFadedIn] = useState(isFading && !shownPictures.has(key));
  return (
    <Image
      {...view}
      // Makes the label available to screen readers.
      accessible={Boolean(view.accessibilityLabel)}
      source={typeof source === 'object' ? { uri: toFileUrl(source.uri ?? '') } : source}
      contentFit={contentFit}
      // By default only on disk, and the picture would be blank until it is decoded again.
      cachePolicy="memory-disk"
      transition={isFadedIn ? FADE_MS : null}
      onLoad={({ source: { width, height } }) => {
        if (isFading) shownPictures.add(key);
        onLoad?.({ width, height });
      }}
      onError={onError && (() => onError())}
    />
  );
}

/** Android only accepts a file's path as a "file://" address. */
const toFileUrl = (uri: string): string =>
  Platform.OS === 'android' && uri && !/^(https?|file):\/\//.test(uri) ? `file://${uri}` : uri;
