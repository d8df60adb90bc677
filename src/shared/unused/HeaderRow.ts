import { Row } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** The header of a section: a title on the left, its actions on the right. */
export const HeaderRow = styled(Row)({
  alignItems: 'center',
  justifyContent: 'space-between',
  paddingHorizontal: spacing(2),
  paddingVertical: spacing(1),
});
