import { useState } from 'react';

/** How many things wait for the rider. */
export interface Counter {
  readonly count: number;
  setCount(count: number): void;
  /** By 1 without a number. */
  increment(by?: number): void;
  decrement(by?: number): void;
}

/** What stands in a counter's context while nobody counts. */
export const noCounter: Counter = { count: 0, setCount() {}, increment() {}, decrement() {} };

export function useCount(): Counter {
  const [count, setCount] = useState(0);
  return {
    count,
    setCount,
    increment: (by = 1) => setCount((count) => count + by),
    decrement: (by = 1) => setCount((count) => Math.max(0, count - by)),
  };
}
