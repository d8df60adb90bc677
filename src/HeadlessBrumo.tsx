import { useEffect, useState } from 'react';
import { App } from './App';
import { appState } from './platform/appState';

/**
 * A phone may start Brumo in the background, for a push message or a position: then there is nothing to draw before the
 * rider comes.
 */
export function HeadlessBrumo() {
  const [isSeen, setIsSeen] = useState(() => appState.current() !== 'background');
  useEffect(() => {
    if (isSeen) return;
    const look = () => setIsSeen(appState.current() !== 'background');
    look();
    return appState.listen(look);
  }, [isSeen]);
  return isSeen && <App />;
}
