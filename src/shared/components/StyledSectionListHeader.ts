import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { StyledRow } from './layout';

/** The header of a section in a list: its title on the left, its actions on the right. */
export const StyledSectionListHeader = styled(StyledRow)((theme) => ({
  width: '100%',
  alignItems: 'center',
  justifyContent: 'space-between',
  marginBottom: 0,
  paddingVertical: spacing(1),
  borderBottomWidth: theme.borderWidth,
  borderColor: theme.border,
  backgroundColor: theme.rowBackground,
}));
