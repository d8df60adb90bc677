import type { Store } from '@reduxjs/toolkit';
import { checkInAppVersion } from '@/api/session';
import { Analytics } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { SignedOutRoutes, TabBarRoute } from '@/model/routes';
import { getCurrentUser, onAuthChange } from '@/platform/authentication';
import { branch } from '@/platform/branch';
import { deviceInfo } from '@/platform/deviceInfo';
import { lazyLoad } from '@/platform/lazyLoad';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { actionCreators, hasSession } from '@/store/auth/authSlice';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { isSessionStored } from '@/store/persistence/persistedSlices';
import type { RootState } from '@/store/state';

const loadRegistration = lazyLoad(() => import('./registerDevice'));

/** Watches who is signed in to Firebase, and reports it to the outside services. Returns the function that stops it. */
export function watchFirebaseSession({ dispatch, getState, subscribe }: Store<RootState>): () => void {
  const reportVersion = throttle(async () => {
    const appVersionMeta = {
      version: configService.unsafeConfig().APP_VERSION,
      platform: deviceInfo.platformOs,
    };
    await checkInAppVersion(appVersionMeta).catch(logger.warn);
    dispatch(myProfile.checkInAppVersion(appVersionMeta));
  }, 5_000);

  async function handleSignIn(uid: string): Promise<void> {
    dispatch(actionCreators.setIsAuthenticated(true));
    branch.setIdentity(uid).catch(logger.warn);
    const { registerDevice } = await loadRegistration();
    const token = await registerDevice(uid);
    // The rider may have signed out meanwhile, or be about to.
    if (getCurrentUser()?.uid !== uid || !getState().auth.isAuthenticated) return;
    usageAnalytics.setUserId(uid);
    Analytics.setCurrentScreen(TabBarRoute.FEED);
    if (token) await reportVersion();
  }

  function handleSignOut(): void {
    dispatch(actionCreators.setIsAuthenticated(false));
    if (hasSession(getState().auth)) dispatch(actionCreators.logout('firebase'));
    branch.logout().catch(logger.warn);
    Analytics.setCurrentScreen(SignedOutRoutes.Landing);
  }

  /**
   * Firebase also signs a rider out, in every tab, when its own server has a fault. Refreshing the session signs them
   * in again, or is refused. After a logout in another tab there is no stored session left to refresh.
   */
  async function recoverSession(): Promise<void> {
    const isStored = await isSessionStored();
    const { refreshToken } = getState().auth;
    if (isStored && refreshToken) dispatch(actionCreators.refreshToken(refreshToken));
    else handleSignOut();
  }

  /**
   * The user whom Firebase has signed in, until `handleSignIn` has run. A user who signed in in another tab is not
   * this tab's rider.
   */
  let pendingUser: string | undefined;
  function handlePendingUser(): void {
    const uid = pendingUser;
    if (!uid || getState().auth.user.profile !== uid) return;
    pendingUser = undefined;
    handleSignIn(uid).catch(logger.warn);
  }

  const subscriptions = [
    subscribe(handlePendingUser),
    onAuthChange((user) => {
      pendingUser = user?.uid;
      const { auth } = getState();
      if (user) handlePendingUser();
      else if (hasSession(auth) && auth.isAuthenticated) recoverSession().catch(logger.warn);
      else handleSignOut();
    }),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}

/** Runs at most once in `milliseconds`; calls in between are dropped. */
function throttle(run: () => Promise<void>, milliseconds: number): () => Promise<void> {
  let last = Number.NEGATIVE_INFINITY;
  return async () => {
    if (Date.now() - last < milliseconds) return;
    last = Date.now();
    await run();
  };
}
