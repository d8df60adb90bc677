import { StyleSheet } from 'react-native';
import { Row } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** The bar below a thread that contains the input and grows with it. */
export const ToolBar = styled(Row)((theme) => ({
  alignItems: 'flex-end',
  columnGap: spacing(1),
  paddingVertical: spacing(1),
  paddingLeft: spacing(1),
  borderTopWidth: StyleSheet.hairlineWidth,
  borderColor: theme.border,
  backgroundColor: theme.background,
}));
