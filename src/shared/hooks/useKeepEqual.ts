import { useState } from 'react';
import { keepEqual } from '@/shared/utilities/keepEqual';

/** What was made anew while drawing, as the object that it was for as long as it says the same. */
export function useKeepEqual<T>(value: T): T {
  const [before, setBefore] = useState(value);
  const kept = keepEqual(before, value);
  if (kept !== before) setBefore(kept);
  return kept;
}
