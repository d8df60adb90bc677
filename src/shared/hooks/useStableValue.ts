import { useState } from 'react';
import { shareStructure } from '@/shared/utilities/structuralSharing';

/** Returns the previous object for as long as the new one is deeply equal to it, so that it can be a dependency. */
export function useStableValue<T>(value: T): T {
  const [previous, setPrevious] = useState(value);
  const stable = shareStructure(previous, value);
  if (stable !== previous) setPrevious(stable);
  return stable;
}
