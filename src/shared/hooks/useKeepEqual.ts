import { useState } from 'react';
import { keepEqual } from '@/shared/utilities/keepEqual';

/** Returns the previous object for as long as the new one is deeply equal to it, so that it can be a dependency. */
export function useKeepEqual<T>(value: T): T {
  const [before, setBefore] = useState(value);
  const kept = keepEqual(before, value);
  if (kept !== before) setBefore(kept);
  return kept;
}
