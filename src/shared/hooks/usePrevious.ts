import { useEffect, useState } from 'react';

/** The value of the draw before, in the one draw that brings a new value. Nothing in the first. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const [previous, setPrevious] = useState<Value>();
  // biome-ignore lint/nursery/useReactCompiler: the draw that this causes is the one after which the change is old.
  useEffect(() => setPrevious(() => value), [value]);
  return previous;
}
