import { useState } from 'react';
import { createShortId } from '@/platform/ids';

/** A random id that stays the same while the component is mounted. */
export function useUuid(): string {
  const [id] = useState(createShortId);
  return id;
}
