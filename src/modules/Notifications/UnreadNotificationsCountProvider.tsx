import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useToForeground } from '@/shared/hooks/useAppState';
import { ServerCount } from './ServerCount';

const countContext = createContext<number | undefined>(undefined);
/** A context of its own, so that components that only change the count are not rendered again with it. */
const serverCountContext = createContext(new ServerCount(() => {}));

/** `undefined` until the count is known. */
export const useUnreadNotificationsCount = (): number | undefined => useContext(countContext);
export const useServerCount = (): ServerCount => useContext(serverCountContext);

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
    <serverCountContext.Provider value={serverCount}>
      <countContext.Provider value={count}>{children}</countContext.Provider>
    </serverCountContext.Provider>
  );
}
