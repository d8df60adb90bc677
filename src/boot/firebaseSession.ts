import type { Store } from 'redux';
import { checkInAppVersion } from '@/api/session';
import { Analytics } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { setCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import { SignedOutRoutes, TabBarRoute } from '@/model/routes';
import { getCurrentUser, onAuthChange } from '@/platform/authentication';
import { branch } from '@/platform/branch';
import { deviceInfo } from '@/platform/deviceInfo';
import { lazyLoad } from '@/platform/lazyLoad';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { actionCreators, hasSession } from '@/store/auth/authSlice';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { isSessionStored } from '@/store/persistence/layers';
import type { RootState } from '@/store/state';

const loadRegistration = lazyLoad(() => import('./registerDevice'));

/** Tells the outside services who is signed in to Firebase, now and at each change. Returns what ends that. */
export function followFirebaseSession({ dispatch, getState, subscribe }: Store<RootState>): () => void {
  const reportVersion = throttle(async () => {
    const appVersionMeta = {
      version: configService.unsafeConfig().APP_VERSION,
      platform: deviceInfo.platformOs,
    };
    await checkInAppVersion(appVersionMeta).catch((error) => logger.warn(error));
    dispatch(myProfile.checkInAppVersion(appVersionMeta));
  }, 5_000);

  async function welcome(uid: string): Promise<void> {
    setCurrentUserId(uid);
    dispatch(actionCreators.setIsAuthenticated(true));
    branch.setIdentity(uid).catch((error) => logger.warn(error));
    const { registerDevice } = await loadRegistration();
    const token = await registerDevice(uid);
    // They may have left meanwhile, or be about to.
    if (getCurrentUser()?.uid !== uid || !getState().auth.isAuthenticated) return;
    usageAnalytics.setUserId(uid);
    Analytics.setCurrentScreen(TabBarRoute.FEED);
    if (token) await reportVersion();
  }

  function sayGoodbye(): void {
    // This closes the screens of signed-in riders. What they still have to send goes out under the rider's id, which is
    // therefore forgotten only then.
    dispatch(actionCreators.setIsAuthenticated(false));
    if (hasSession(getState().auth)) dispatch(actionCreators.logout('firebase'));
    branch.logout().catch((error) => logger.warn(error));
    Analytics.setCurrentScreen(SignedOutRoutes.Landing);
  }

  /**
   * Firebase forgets a rider also when its own server has a fault, and then in every tab. The renewal of the session signs
   * them in again, or is refused. A logout in another tab took the stored session along.
   */
  async function findOut(): Promise<void> {
    const isStored = await isSessionStored();
    const { refreshToken } = getState().auth;
    if (isStored && refreshToken) dispatch(actionCreators.refreshToken(refreshToken));
    else sayGoodbye();
  }

  /** Whom Firebase knows, until they are welcomed. Somebody who signed in in another tab is no rider of this one. */
  let newcomer: string | undefined;
  function welcomeNewcomer(): void {
    const uid = newcomer;
    if (!uid || getState().auth.user.profile !== uid) return;
    newcomer = undefined;
    welcome(uid).catch((error) => logger.warn(error));
  }

  const ends = [
    subscribe(welcomeNewcomer),
    onAuthChange((user) => {
      newcomer = user?.uid;
      const { auth } = getState();
      if (user) welcomeNewcomer();
      else if (hasSession(auth) && auth.isAuthenticated) findOut().catch((error) => logger.warn(error));
      else sayGoodbye();
    }),
  ];
  return () => {
    for (const end of ends) end();
  };
}

/** Runs at most once in `milliseconds`; what comes in between is dropped. */
function throttle(run: () => Promise<void>, milliseconds: number): () => Promise<void> {
  let last = Number.NEGATIVE_INFINITY;
  return async () => {
    if (Date.now() - last < milliseconds) return;
    last = Date.now();
    await run();
  };
}
