import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useToForeground } from '@/shared/hooks/useAppState';
import { ServerCount } from './ServerCount';

const countContext = createContext<number | undefined>(undefined);
/** Apart from the number, so that what only changes it is not drawn with each change. */
const serverCountContext = createContext(new ServerCount(() => {}));

/** `undefined`: not known yet. */
export const useUnreadNotificationsCount = (): number | undefined => useContext(countContext);
export const useServerCount = (): ServerCount => useContext(serverCountContext);

/** Tells every screen how many notifications the rider has not read. */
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
