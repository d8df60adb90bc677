import { useEffect, useState } from 'react';
import { App } from './App';
import { appState } from './platform/appState';

/**
 * Phones also start the application in the background, for a push message or a position. Then nothing is
 * rendered until the rider opens it.
 */
export function HeadlessBrumo() {
  const [isSeen, setIsSeen] = useState(() => appState.current() !== 'background');
  useEffect(() => {
    if (isSeen) return;
    const look = () => setIsSeen(appState.current() !== 'background');
    look();
    return appState.subscribe(look);
  }, [isSeen]);
  return isSeen && <App />;
}
