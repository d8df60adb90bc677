import type { RootState } from '@/store/state';

/** Whether there is a session to renew or to end. */
export const hasSession = ({ auth }: RootState): boolean => Boolean(auth.accessToken || auth.refreshToken);

/** Whether the screens of signed-in riders may be shown. */
export const isSignedIn = ({ auth, myProfile }: RootState): boolean =>
  Boolean(auth.accessToken && auth.isAuthenticated && myProfile._id);
