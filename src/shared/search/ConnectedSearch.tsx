import type { ReactNode } from 'react';
import { ResponseError } from '@/shared/components/ResponseError';
import { Waiting } from '@/shared/lists/listStates';
import { useSearchScope, useSearchState } from './SearchScope';

interface ConnectedSearchProps {
  children: ReactNode;
  /** What is seen until the first answer. */
  placeholder?: ReactNode;
}

/** Shows its children when there is something to show. A failure can be tried again. */
export function ConnectedSearch({ children, placeholder = <Waiting /> }: ConnectedSearchProps) {
  const search = useSearchScope();
  const error = useSearchState((state) => state.error);
  const hasAnswer = useSearchState(({ found }) => found !== undefined);
  if (error) return <ResponseError error={error} onReload={() => search.retry()} />;
  return hasAnswer ? children : placeholder;
}
