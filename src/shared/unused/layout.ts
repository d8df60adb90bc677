/*
 * Variants of the shared layout components with less space or centred content.
 */
import { Container, StyledRow } from '@/shared/components/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface Highlighted {
  highlighted?: boolean;
}

export const StyledRowNoSpace = styled(StyledRow)<Highlighted>((theme, { highlighted }) => ({
  marginBottom: 0,
  borderTopWidth: 0,
  backgroundColor: highlighted ? theme.rowHighlighted : theme.rowBackground,
}));

/**
 * Being built on `StyledRowNoSpace`, it keeps that row's `highlighted` prop and missing top
 * border.
 */
export const StyledRowEvenMoreNoSpace = styled(StyledRowNoSpace)({
  paddingHorizontal: spacing(1),
  paddingVertical: 0,
});

export const CenteredX = styled(Container)({ alignItems: 'center' });
