import { useRef } from 'react';

/** Returns a function that passes on only its first call, as long as the component is mounted. */
export function useOnce<Argument>(callback: (argument: Argument) => void): (argument: Argument) => void {
  const isDone = useRef(false);
  return (argument) => {
    if (isDone.current) return;
    isDone.current = true;
    callback(argument);
  };
}
