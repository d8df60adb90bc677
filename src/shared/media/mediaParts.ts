import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body } from '@/shared/typography';

/** Shown instead of a picture or a video that can't be displayed. Says why. */
export const PostMediaPlaceholder = styled(View)((theme) => ({
  alignItems: 'center',
  justifyContent: 'center',
  marginBottom: spacing(1),
  paddingHorizontal: spacing(2),
  backgroundColor: theme.flatInput,
}));
export const PostMediaPlaceholderMessage = styled(Body)({ textAlign: 'center', paddingBottom: spacing(2) });

/** Covers the picture or the video in the same container until it has loaded. Touches pass through it. */
export const PostLoadingOverlay = styled(PostMediaPlaceholder)({
  position: 'absolute',
  top: 0,
  left: 0,
  width: '100%',
  bottom: -5,
  marginBottom: 0,
  zIndex: 100,
  pointerEvents: 'none',
});

/** Dims a picture while it is being uploaded. */
export const PendingMediaOverlay = styled(View)((theme) => ({
  ...StyleSheet.absoluteFill,
  backgroundColor: withAlpha(theme.background, 67),
}));

export const ICON_BAR_WIDTH = 50;

/** The strip of buttons along a picture's right edge, dark enough for white icons on a white picture. */
export const IconBarOverlay = styled(View)({
  position: 'absolute',
  top: 0,
  right: 0,
  bottom: 0,
  width: ICON_BAR_WIDTH,
  alignItems: 'center',
  paddingVertical: spacing(0.5),
  paddingRight: spacing(0.25),
  backgroundColor: withAlpha(colors.black, 45),
});

/** A round button on top of a video. The caller positions it. */
export const CircleOverlayButton = styled(Touchable)<{ buttonDiameter?: number }>(
  (theme, { buttonDiameter }) => ({
    position: 'absolute',
    width: buttonDiameter ?? 40,
    height: buttonDiameter ?? 40,
    borderRadius: buttonDiameter ? buttonDiameter / 2 : 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(theme.cardBackground, 70),
    elevation: 8,
  }),
);
