/*
 * Lays a half-transparent black layer with a white spinner over its parent, and gives the spinner
 * a spoken loading text.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { loadingText } from '@/shared/components/spinners';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';

/** Covers a photo that the server has not processed yet. */
export const SpinnerOverlay = () => (
  <SpinnerContainer>
    <ActivityIndicator color={colors.white} accessibilityLabel={loadingText()} />
  </SpinnerContainer>
);

/**
 * Fills the parent, so it belongs inside the photo's own view, after the picture.
 */
const SpinnerContainer = styled(View)({
  ...StyleSheet.absoluteFill,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: withAlpha(colors.black, 50),
});
