import { AppState } from 'react-native';

export type ApplicationState = 'active' | 'inactive' | 'background';

/** Whether the rider has the application, or the page, in front. */
export const appState = {
  current: (): ApplicationState => known(AppState.currentState),
  /** Returns what ends the listening. */
  listen(listener: (state: ApplicationState) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => listener(known(state)));
    return () => subscription.remove();
  },
};

/** Phones report further states while the application starts. */
function known(state: string | null): ApplicationState {
  return state === 'active' || state === 'background' ? state : 'inactive';
}
