import { useEffect, useState } from 'react';
import { App } from './App';
import { appState } from './platform/appState';

/**
 * Phones also start the application in the background, for a push message or a position. Then nothing is
 * rendered until the rider opens it.
 */
export function HeadlessBrumo() {
  const [wasOpened, setWasOpened] = useState(() => appState.current() !== 'background');
  useEffect(() => {
    if (wasOpened) return;
    const update = () => setWasOpened(appState.current() !== 'background');
    update();
    return appState.subscribe(update);
  }, [wasOpened]);
  return wasOpened && <App />;
}
