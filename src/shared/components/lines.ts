/*
 * Draws dividers one hairline high in the theme's border colour; the second variant wraps the
 * first and adds only an inset.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** A horizontal divider. */
export const Line = styled(View)((theme) => ({
  height: StyleSheet.hairlineWidth,
  backgroundColor: theme.border,
}));

export const LineWithLeftMargin = styled(Line)({ marginLeft: spacing(2) });
