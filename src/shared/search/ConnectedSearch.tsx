import type { ReactNode } from 'react';
import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { useSearchScope, useSearchState } from './SearchScope';

/** Shows its children when there is something to show: until the first answer it spins, and a failure can be tried again. */
export function ConnectedSearch({ children }: { children: ReactNode }) {
  const search = useSearchScope();
  const error = useSearchState((state) => state.error);
  const hasAnswer = useSearchState(({ found }) => found !== undefined);
  if (error) return <ResponseError error={error} onReload={() => search.retry()} />;
  return hasAnswer ? children : <ActivityIndicatorWithMargin />;
}
