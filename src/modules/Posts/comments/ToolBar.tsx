import { StyleSheet } from 'react-native';
import { Row } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** The bar below a thread, in which the next comment is written. It grows with it. */
export const ToolBar = styled(Row)((theme) => ({
  alignItems: 'flex-end',
  paddingBottom: spacing(1),
  borderTopWidth: StyleSheet.hairlineWidth,
  borderColor: theme.border,
  backgroundColor: theme.background,
}));
