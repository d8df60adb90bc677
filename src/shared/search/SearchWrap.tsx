/*
 * Puts a search scope around its children and, when there is a filter, applies it to that scope;
 * the full-page variant adds a themed view that fills the space it is given.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { styled } from '@/shared/theme/styled';
import { SearchScope, SearchSettings } from './SearchScope';

interface SearchWrapProps {
  indexName: string;
  /**
   * Undefined and empty text both mean no filter.
   */
  filters?: string;
  children?: ReactNode;
}

export const SearchWrap = ({ indexName, filters, children }: SearchWrapProps) => (
  <SearchScope indexName={indexName}>
    {filters ? <SearchSettings filters={filters} /> : null}
    {children}
  </SearchScope>
);

/** A full-page search. */
export const StyledSearchWrap = (props: SearchWrapProps) => (
  <SearchWrapper>
    <SearchWrap {...props} />
  </SearchWrapper>
);

export const SearchWrapper = styled(View)((theme) => ({
  flex: 1,
  backgroundColor: theme.deepBackground,
  borderTopWidth: theme.borderWidth,
  borderTopColor: theme.border,
}));
