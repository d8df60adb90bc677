import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useToForeground } from '@/shared/hooks/useAppState';
import { ServerCount } from './ServerCount';

const CountContext = createContext<number | undefined>(undefined);
/** A context of its own, so that components that only change the count are not rendered again with it. */
const ServerCountContext = createContext(new ServerCount(() => {}));

/** `undefined` while loading, and 0 if that has failed. */
export const useUnreadNotificationsCountContext = (): number | undefined => useContext(CountContext);
export const useServerCount = (): ServerCount => useContext(ServerCountContext);

/** Provides the number of unread notifications to every screen. */
export function UnreadNotificationsCountProvider({ children }: { children: ReactNode }) {
  const [count, setCount] = useState<number>();
  const [serverCount] = useState(() => new ServerCount((next) => setCount((known = 0) => next(known))));
  const isBack = useToForeground();

  useEffect(() => void serverCount.refresh(), [serverCount]);
  useEffect(() => {
    if (isBack) void serverCount.refresh();
  }, [isBack, serverCount]);

  return (
    <ServerCountContext value={serverCount}>
      <CountContext value={count}>{children}</CountContext>
    </ServerCountContext>
  );
}
