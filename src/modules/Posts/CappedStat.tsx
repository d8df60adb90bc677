import { useState } from 'react';
import { ActivityStat } from '@/shared/components/activityTexts';
import { TextRollover } from './TextRollover';

interface CappedStatProps {
  count?: number;
  cap?: number;
}

/** A count that rolls to its next value. A count that has always been 0 is not shown; one that falls back to 0 is. */
export function CappedStat({ count = 0, cap = 999 }: CappedStatProps) {
  const [wasPositive, setWasPositive] = useState(count > 0);
  if (count > 0 && !wasPositive) setWasPositive(true);
  return (
    <TextRollover
      text={withCap(cap, count, wasPositive)}
      renderText={(text) => <ActivityStat>{text}</ActivityStat>}
    />
  );
}

export function withCap(cap: number, count: number, wasPositive: boolean): string {
  if (count <= 0) return wasPositive ? '0' : '';
  return count > cap ? `${cap}+` : `${count}`;
}
