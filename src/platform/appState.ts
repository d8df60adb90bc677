import { AppState } from 'react-native';

export type ApplicationState = 'active' | 'inactive' | 'background';

/** Whether the application, or the browser's tab, is in the foreground. */
export const appState = {
  current: (): ApplicationState => toApplicationState(AppState.currentState),
  /** Returns the unsubscribe function. */
  subscribe(listener: (state: ApplicationState) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => listener(toApplicationState(state)));
    return () => subscription.remove();
  },
};

/**
 * Calls `start` now and whenever the application comes back to the foreground, and the function that it returns
 * whenever it goes to the background. Returns the function that stops this.
 */
export function whileInForeground(start: () => () => void): () => void {
  let stop = appState.current() === 'background' ? undefined : start();
  const unsubscribe = appState.subscribe((state) => {
    if (state === 'background') {
      stop?.();
      stop = undefined;
    } else {
      stop ??= start();
    }
  });
  return () => {
    unsubscribe();
    stop?.();
  };
}

/** Phones report further states while the application starts. */
function toApplicationState(state: string | null): ApplicationState {
  return state === 'active' || state === 'background' ? state : 'inactive';
}
