import { createContext, type ReactNode, useContext, useEffect, useId, useState } from 'react';

/** The first one is open, the others wait. One that is closing keeps its place without its name. */
type Queue = readonly (string | object)[];

/** What opens before the last modal is gone never appears on iOS. */
const CLOSING_MS = 500;

const QueueContext = createContext<Queue | undefined>(undefined);
const ChangeQueueContext = createContext<(change: (queue: Queue) => Queue) => void>(() => {});

/** Has the modals below it open one after the other. iOS shows one at a time, and loses for good what opens beside it. */
export function ModalTurns({ children }: { children: ReactNode }) {
  const [queue, changeQueue] = useState<Queue>([]);
  return (
    <ChangeQueueContext value={changeQueue}>
      <QueueContext value={queue}>{children}</QueueContext>
    </ChangeQueueContext>
  );
}

/** Whether a modal that should be open may be. */
export function useTurn(isWanted: boolean): boolean {
  const id = useId();
  const queue = useContext(QueueContext);
  const changeQueue = useContext(ChangeQueueContext);

  useEffect(() => {
    if (!isWanted) return;
    changeQueue((others) => [...others, id]);
    return () => {
      const closing = {};
      changeQueue((all) => all.map((turn) => (turn === id ? closing : turn)));
      setTimeout(() => changeQueue((all) => all.filter((turn) => turn !== closing)), CLOSING_MS);
    };
  }, [isWanted, id, changeQueue]);

  return isWanted && (queue === undefined || queue[0] === id);
}

export const useIsModalOpen = (): boolean => Boolean(useContext(QueueContext)?.length);
