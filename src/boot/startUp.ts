import type { Store } from '@reduxjs/toolkit';
import { fetchUnreadCount } from '@/api/notifications';
import { outbox } from '@/api/outbox';
import { reachability } from '@/api/reachability';
import { startupCache } from '@/api/startupCache';
import { I18n } from '@/localization';
import { sendEarlierDrafts } from '@/modules/Chat/conversation/sendEarlierDrafts';
import { prefetchFeed } from '@/modules/Feed/prefetchFeed';
import { countComment } from '@/modules/Posts/comments/countComment';
import { appState } from '@/platform/appState';
import { reloadTab } from '@/platform/otherTabs';
import { timeZone } from '@/platform/timeZone';
import { readCounts } from '@/store/myProfile/readCounts';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import { onSessionStoredByOtherTab } from '@/store/persistence/persistedSlices';
import { actionCreators as settings } from '@/store/settings/settingsSlice';
import type { RootState } from '@/store/state';
import { watchFirebaseSession } from './firebaseSession';
import { isSignedIn } from './isSignedIn';
import { restoreSession, resumeSession } from './restoreSession';
import { resumeOptimisticUpdates } from './resumeOptimisticUpdates';

/** Starts the background tasks that run for as long as the application does. Returns the function that stops them. */
export function startUp(store: Store<RootState>): () => void {
  const tasks = [
    watchAppState(store),
    watchFirebaseSession(store),
    watchOtherTabs(store),
    startOutbox(store),
  ];
  reachability.setCheck(fetchUnreadCount);
  void restoreSession(store);
  if (isSignedIn(store.getState())) prefetchFeed(store.getState());
  void startupCache.startup();
  return () => {
    for (const stop of tasks) stop();
  };
}

/** Sends a rider's outbox as soon as they are signed in, and whenever the connection returns. */
function startOutbox(store: Store<RootState>): () => void {
  const reportRefusal = (error: unknown) => {
    store.dispatch(notificationBar.addError(error, I18n.t('client.errors.general')));
  };
  outbox.setRefusalHandler(reportRefusal);
  const stopCounting = outbox.onAccepted((command) => {
    countComment(store, command);
    void readCounts(store, command);
  });
  let lastRider = '';
  const handleSessionChange = () => {
    const { accessToken, user } = store.getState().auth;
    const rider = accessToken && user.profile;
    if (rider === lastRider) return;
    lastRider = rider;
    if (!rider) return;
    sendEarlierDrafts(store);
    outbox.resume();
    void resumeOptimisticUpdates(store, reportRefusal);
  };
  handleSessionChange();
  const subscriptions = [
    stopCounting,
    store.subscribe(handleSessionChange),
    reachability.onReconnect(() => lastRider && outbox.resume()),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}

/** All tabs of a browser share one session: when another rider signs in in another tab, this tab reloads. */
const watchOtherTabs = ({ getState }: Store<RootState>): (() => void) =>
  onSessionStoredByOtherTab((rider) => {
    if (rider && rider !== getState().auth.user.profile) reloadTab();
  });

function watchAppState(store: Store<RootState>): () => void {
  let last = appState.current();
  return appState.subscribe((next) => {
    if (next === last) return;
    if (next === 'active') {
      timeZone.refresh();
      void resumeSession(store);
    }
    last = next;
    // Videos start muted whenever the rider comes back: there may be other people around.
    if (!store.getState().settings.muteVideo) store.dispatch(settings.setSettings({ muteVideo: true }));
  });
}
