import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Row } from './layout';

/** The head of a section: a title at one end, what can be done with it at the other. */
export const HeaderRow = styled(Row)({
  alignItems: 'center',
  justifyContent: 'space-between',
  paddingHorizontal: spacing(2),
  paddingVertical: spacing(1),
});
