import type { Store } from 'redux';
import { startupCache } from '@/api/startupCache';
import { appState } from '@/platform/appState';
import { reloadTab } from '@/platform/otherTabs';
import { onSessionStoredElsewhere } from '@/store/persistence/layers';
import { actionCreators as settings } from '@/store/settings/settingsSlice';
import type { RootState } from '@/store/state';
import { followFirebaseSession } from './firebaseSession';
import { resumeSession, startSession } from './sessionCheck';

/** Begins what runs beside the screens for as long as the application does. Returns what ends it. */
export function startUp(store: Store<RootState>): () => void {
  const ends = [followAppState(store), followFirebaseSession(store), followOtherTabs(store)];
  void startSession(store);
  void startupCache.startup();
  return () => {
    for (const end of ends) end();
  };
}

/** A browser has one session for all its tabs. Where another tab signs somebody else in, this one begins anew with them. */
function followOtherTabs({ getState }: Store<RootState>): () => void {
  return onSessionStoredElsewhere((rider) => {
    if (rider && rider !== getState().auth.user.profile) reloadTab();
  });
}

function followAppState(store: Store<RootState>): () => void {
  let last = appState.current();
  return appState.listen((next) => {
    if (next === last) return;
    if (next === 'active') void resumeSession(store);
    last = next;
    // Who comes back, perhaps among other people, finds videos muted.
    if (!store.getState().settings.muteVideo) store.dispatch(settings.setSettings({ muteVideo: true }));
  });
}
