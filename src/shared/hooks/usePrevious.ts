import { useEffect, useState } from 'react';

/** The previous value, for the one render in which the value changes. Undefined in the first render. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const [previous, setPrevious] = useState<Value>();
  // biome-ignore lint/nursery/useReactCompiler: the extra render resets the change
  useEffect(() => setPrevious(() => value), [value]);
  return previous;
}
