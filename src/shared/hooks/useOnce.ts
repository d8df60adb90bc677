import { useRef } from 'react';

/** Lets only the first call through, for as long as the calling component exists. */
export function useOnce<Argument>(callback: (argument: Argument) => void): (argument: Argument) => void {
  const isDone = useRef(false);
  return (argument) => {
    if (isDone.current) return;
    isDone.current = true;
    callback(argument);
  };
}
