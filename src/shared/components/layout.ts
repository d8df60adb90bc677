import { View, type ViewStyle } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface RowProps extends Pick<ViewStyle, 'flex' | 'justifyContent' | 'alignItems' | 'flexDirection'> {
  wrap?: boolean;
  /** Without a background. */
  transparent?: boolean;
  verticalPadding?: number;
  horizontalPadding?: number;
}

export const Row = styled(View)<RowProps>((theme, row) => ({
  flexDirection: row.flexDirection ?? 'row',
  flexWrap: row.wrap ? 'wrap' : 'nowrap',
  flex: row.flex || undefined,
  justifyContent: row.justifyContent,
  alignItems: row.alignItems,
  paddingVertical: row.verticalPadding,
  paddingHorizontal: row.horizontalPadding,
  backgroundColor: row.transparent ? theme.transparent : theme.rowBackground,
}));

export const RowTransparent = styled(Row)((theme) => ({ backgroundColor: theme.transparent }));

/** A row of a page, with its own background and padding. */
export const StyledRow = styled(Row)((theme) => ({
  paddingVertical: spacing(2),
  paddingHorizontal: spacing(2),
  backgroundColor: theme.rowBackground,
}));

export const StyledSection = styled(StyledRow)({ flexDirection: 'column' });

export const Column = styled(View)<Pick<ViewStyle, 'flex' | 'width'>>((_, { flex, width }) => ({
  flex: flex || undefined,
  width: width || undefined,
}));

export const Container = styled(View)({ flex: 1 });
export const ContentContainer = styled(View)({ paddingHorizontal: spacing(2) });
export const CenteredXY = styled(Container)({ alignItems: 'center', justifyContent: 'center' });
/** The middle of a page, or of a list without rows. Keeps its height below a list header that fills the screen. */
export const PageMiddle = styled(View)({
  flexGrow: 1,
  alignItems: 'center',
  justifyContent: 'center',
  padding: spacing(2),
});
export const CenteredY = styled(Container)({ justifyContent: 'center' });
