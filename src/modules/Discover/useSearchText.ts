import { createContext, useContext, useEffect, useState } from 'react';
import type { Refinements } from '@/shared/search/Search';
import { sendInputSearchAnalytic, updateContext } from '@/shared/search/searchAnalytics';
import type { DiscoverTabs } from './discoverTabs';

/** Called when a tab gets a search text or loses it. */
export const OnSearchContext = createContext((_index: DiscoverTabs, _isSearching: boolean) => {});

/** The search text of a tab. It is also added to the analytics events that follow. */
export function useSearchText(index: DiscoverTabs, refinements?: Refinements) {
  const [searchText, setSearchText] = useState('');
  useEffect(
    () => updateContext({ searchText, refinements, index, contextNamespace: 'search' }),
    [searchText, refinements, index],
  );
  const onSearch = useContext(OnSearchContext);
  const isSearching = searchText !== '';
  useEffect(() => onSearch(index, isSearching), [onSearch, index, isSearching]);
  const changeText = (text: string) => {
    setSearchText(text);
    sendInputSearchAnalytic(text, index);
  };
  return { searchText, changeText, clear: () => setSearchText('') };
}
