import { useState } from 'react';
import { shareStructure } from '@/shared/utilities/structuralSharing';

/** Returns the previous object for as long as the new one is deeply equal to it, so that it can be a dependency. */
export function useStableValue<T>(value: T): T {
  const [before, setBefore] = useState(value);
  const kept = shareStructure(before, value);
  if (kept !== before) setBefore(kept);
  return kept;
}
