import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IconNames } from '@/model/drawings';
import { CacheImage } from '@/shared/components/CacheImage';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';

interface BikePictureProps {
  /** Without one there is a drawing. */
  uri: string;
  style: StyleProp<ViewStyle>;
  /** Drawn over it. */
  children?: ReactNode;
}

/** A photo that fills its place. Where it can't be loaded, the drawing stands, too. */
export function BikePicture({ uri, style, children }: BikePictureProps) {
  return (
    <Ground style={style}>
      {uri ? (
        <CacheImage isFading source={{ uri }} style={StyleSheet.absoluteFill} fallback={drawing} />
      ) : (
        drawing
      )}
      {children}
    </Ground>
  );
}

// Above the texts that may lie on the picture.
const drawing = (
  <Icon name={IconNames.Bike} size={120} color={colors.gray7} style={{ marginBottom: '20%' }} />
);

const Ground = styled(View)({
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
  backgroundColor: colors.gray9,
});
