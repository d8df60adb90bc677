import { type RefObject, useLayoutEffect, useRef } from 'react';

/**
 * Holds the value of the latest render, for functions that run later: after a request, or in a header that is not
 * rendered with the component. For effects there is `useEffectEvent`.
 */
export function useLatest<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
