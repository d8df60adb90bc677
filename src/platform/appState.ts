import { AppState } from 'react-native';

export type ApplicationState = 'active' | 'inactive' | 'background';

/** Whether the application, or the browser's tab, is in the foreground. */
export const appState = {
  current: (): ApplicationState => known(AppState.currentState),
  /** Returns the function that unsubscribes. */
  listen(listener: (state: ApplicationState) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => listener(known(state)));
    return () => subscription.remove();
  },
};

/** Phones report further states while the application starts. */
function known(state: string | null): ApplicationState {
  return state === 'active' || state === 'background' ? state : 'inactive';
}
