import { createContext, type ReactNode, useContext, useEffect, useId, useState } from 'react';

type Queue = readonly string[];

const QueueContext = createContext<Queue>([]);
const ChangeQueueContext = createContext<(change: (queue: Queue) => Queue) => void>(() => {});

/** Lets cards and forms come one after the other, whatever else they lie over. */
export function PopupTurns({ children }: { children: ReactNode }) {
  const [queue, changeQueue] = useState<Queue>([]);
  return (
    <ChangeQueueContext value={changeQueue}>
      <QueueContext value={queue}>{children}</QueueContext>
    </ChangeQueueContext>
  );
}

/** Whether it is the caller's turn, which lasts as long as the caller is there. */
export function useTurn(): boolean {
  const id = useId();
  const changeQueue = useContext(ChangeQueueContext);
  useEffect(() => {
    changeQueue((queue) => [...queue, id]);
    return () => changeQueue((queue) => queue.filter((other) => other !== id));
  }, [id, changeQueue]);
  return useContext(QueueContext)[0] === id;
}

export const useIsPopupOpen = (): boolean => useContext(QueueContext).length > 0;
