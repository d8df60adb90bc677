import type { ReactNode } from 'react';
import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { useSearchScope, useSearchState } from './SearchScope';

/** Shows its children once the search has responded, or an error with a retry button. */
export function ConnectedSearch({ children }: { children: ReactNode }) {
  const search = useSearchScope();
  const error = useSearchState((state) => state.error);
  const hasResponse = useSearchState(({ lastSearch }) => lastSearch !== undefined);
  if (error) return <ResponseError error={error} onReload={() => search.retry()} />;
  return hasResponse ? children : <ActivityIndicatorWithMargin />;
}
