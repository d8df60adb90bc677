/*
 * Puts a search box and optional controls in one row. The other props go to `SearchBox`, so the
 * header has to stand inside a search scope.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { SearchBox } from './SearchBox';

interface SearchHeaderProps extends ComponentProps<typeof SearchBox> {
  /** Shown beside the search box. */
  children?: ReactNode;
}

/**
 * The box takes the width that the children leave, or the whole row without them.
 */
export const SearchHeader = ({ children, ...box }: SearchHeaderProps) => (
  <Row>
    <View style={{ flex: 1 }}>
      <SearchBox {...box} />
    </View>
    {children}
  </Row>
);

const Row = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1),
  paddingTop: spacing(1.5),
  paddingBottom: spacing(1),
  paddingHorizontal: spacing(2),
});
