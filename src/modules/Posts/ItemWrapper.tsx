import { View, type ViewProps } from 'react-native';
import { clipped } from '@/platform/clipping';
import { usePaddedWidth } from '@/shared/media/sizes';
import { styled } from '@/shared/theme/styled';

/** The content of a post or a ride, flat on the page. It is never wider than its pictures, also on wide screens. */
export const ItemWrapper = ({ style, ...content }: ViewProps) => (
  <Container {...content} style={[{ width: usePaddedWidth() }, style]} />
);

const Container = styled(View)((theme) => ({
  alignSelf: 'center',
  maxWidth: '100%',
  ...clipped,
  backgroundColor: theme.deepBackground,
}));
