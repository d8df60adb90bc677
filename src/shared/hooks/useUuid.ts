import { useState } from 'react';
import { createShortId } from '@/platform/ids';

/** A random id that stays the same for as long as the calling component exists. */
export function useUuid(): string {
  const [id] = useState(createShortId);
  return id;
}
