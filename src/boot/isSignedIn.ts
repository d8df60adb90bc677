import { hasSession } from '@/store/auth/authSlice';
import type { RootState } from '@/store/state';

/** Whether the screens of signed-in riders may be shown. */
export const isSignedIn = ({ auth, myProfile }: RootState): boolean =>
  Boolean(hasSession(auth) && auth.accessToken && auth.isAuthenticated && myProfile._id);
