import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CacheImage, type CacheImageProps } from '@/shared/components/CacheImage';

interface DefaultSourceImageProps
  extends Pick<CacheImageProps, 'contentFit' | 'accessibilityLabel' | 'style'> {
  /** A picture that is part of the application. */
  defaultSource: number;
  source?: { readonly uri?: string };
}

/** Shows the default picture until the other one is loaded, and when that fails. */
export function DefaultSourceImage({ defaultSource, source, style, ...image }: DefaultSourceImageProps) {
  const uri = source?.uri;
  const [loadedUri, setLoadedUri] = useState<string>();
  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      {/* Removed then, since a picture that is shown whole doesn't cover it. */}
      {(!uri || uri !== loadedUri) && <CacheImage source={defaultSource} style={StyleSheet.absoluteFill} />}
      {uri ? (
        <CacheImage
          {...image}
          source={source}
          onLoad={() => setLoadedUri(uri)}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  );
}
