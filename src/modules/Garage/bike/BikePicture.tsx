import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IconNames } from '@/model/drawings';
import { CacheImage, type CacheImageProps } from '@/shared/components/CacheImage';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';

interface BikePictureProps extends Pick<CacheImageProps, 'contentFit'> {
  /** Empty for a bike without a photo, which gets a drawing. */
  uri: string;
  /** Describes the photo for screen readers. */
  label?: string;
  style: StyleProp<ViewStyle>;
  /** Drawn over the photo. */
  children?: ReactNode;
}

/** A photo that fills its container. A drawing takes its place when it can't be loaded. */
export function BikePicture({ uri, contentFit, label, style, children }: BikePictureProps) {
  return (
    <Frame style={style}>
      {uri ? (
        <CacheImage
          isFading
          source={{ uri }}
          contentFit={contentFit}
          accessibilityLabel={label}
          style={StyleSheet.absoluteFill}
          fallback={drawing}
        />
      ) : (
        drawing
      )}
      {children}
    </Frame>
  );
}

const drawing = <Icon name={IconNames.Bike} size={120} color={colors.gray7} />;

const Frame = styled(View)({
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
  backgroundColor: colors.gray9,
});
