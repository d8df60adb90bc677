/*
 * A row that stacks its content vertically and, unless highlighted, has the background of a card.
 */
import { StyledRow } from '@/shared/components/layout';
import { styled } from '@/shared/theme/styled';

export const SectionListItem = styled(StyledRow)<{ highlighted?: boolean }>((theme, { highlighted }) => ({
  flexDirection: 'column',
  marginBottom: 0,
  backgroundColor: highlighted ? theme.rowHighlighted : theme.cardBackground,
}));
