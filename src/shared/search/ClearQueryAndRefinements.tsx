import type { ReactNode } from 'react';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { Touchable } from '@/shared/components/Touchable';
import { useSearchScope } from './SearchScope';

interface Props {
  onReset?: () => void;
  children: ReactNode;
}

/** Clears the filters and the query of the surrounding search when it is pressed. */
export function ClearQueryAndRefinements({ onReset, children }: Props) {
  const search = useSearchScope();
  const reset = () => {
    blockDoubleTap();
    search.clear();
    onReset?.();
  };
  return (
    <Touchable accessibilityRole="button" onPress={reset}>
      {children}
    </Touchable>
  );
}
