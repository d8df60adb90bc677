import { View, type ViewProps } from 'react-native';
import { usePaddedWidth } from '@/shared/media/sizes';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/**
 * The card around a post or a ride. It is never wider than its pictures, also on wide screens. Texts are inset by
 * `CARD_INSET`.
 */
export const ItemWrapper = ({ style, ...card }: ViewProps) => (
  <Card {...card} style={[{ width: usePaddedWidth() }, style]} />
);

const Card = styled(View)((theme) => ({
  alignSelf: 'center',
  maxWidth: '100%',
  marginBottom: spacing(1),
  borderRadius: spacing(1),
  overflow: 'hidden',
  backgroundColor: theme.background,
}));

export const CARD_INSET = spacing(1.5);
