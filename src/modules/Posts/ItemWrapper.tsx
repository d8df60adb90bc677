import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** The card that holds a post or a ride. Pictures are as wide as the card, and texts are inset by `CARD_INSET`. */
export const ItemWrapper = styled(View)((theme) => ({
  marginHorizontal: spacing(1),
  marginBottom: spacing(1),
  borderRadius: spacing(1),
  overflow: 'hidden',
  backgroundColor: theme.background,
}));

export const CARD_INSET = spacing(1.5);
