import { useState } from 'react';
import { ActivityStat } from './activityTexts';
import { TextRollover } from './TextRollover';

interface CappedStatProps {
  count?: number;
  cap?: number;
}

/** A count that rolls to its next value. A count that has always been 0 is not shown; one that falls back to 0 is. */
export function CappedStat({ count = 0, cap = 999 }: CappedStatProps) {
  const [wasCounted, setWasCounted] = useState(count > 0);
  if (count > 0 && !wasCounted) setWasCounted(true);
  return (
    <TextRollover
      text={withCap(cap, count, wasCounted)}
      renderText={(text) => <ActivityStat>{text}</ActivityStat>}
    />
  );
}

export function withCap(cap: number, count: number, wasCounted: boolean): string {
  if (count <= 0) return wasCounted ? '0' : '';
  return count > cap ? `${cap}+` : `${count}`;
}
