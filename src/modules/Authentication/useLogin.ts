import { useState } from 'react';
import type { Session } from '@/model/records';
import { getCurrentUser } from '@/platform/authentication';
import { useAttempt } from '@/shared/hooks/useAttempt';
import { actionCreators } from '@/store/auth/authSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAuthSuccess } from './useAuthSuccess';

interface Moments {
  /** The server knows the rider, who is not signed in yet. */
  readonly onAccepted?: () => void;
  /** The sign-in has broken off: takes back what was begun for it elsewhere. */
  readonly onFailure?: () => void;
}

/**
 * Signs a rider in with what `request` gets from the server; nothing when the rider has changed their mind. A failure
 * is shown to the rider.
 */
export function useLogin<Input extends unknown[]>(
  request: (...input: Input) => Promise<Session | undefined>,
  { onAccepted, onFailure }: Moments = {},
) {
  const [hasSucceeded, setSucceeded] = useState(false);
  const hasSession = useAppSelector(({ auth }) => auth.accessToken !== '');
  const succeed = useAuthSuccess();
  const dispatch = useAppDispatch();

  const [login, isBusy] = useAttempt(async (...input: Input) => {
    try {
      const session = await request(...input);
      if (!session) return;
      onAccepted?.();
      await succeed(session);
      setSucceeded(true);
    } catch (error) {
      onFailure?.();
      // A mistyped password leaves nothing to end. What waits for the sign-in, such as a link, has to stay.
      if (getCurrentUser()) dispatch(actionCreators.logout());
      throw error;
    }
  });

  // After a success the rider's own screens are about to take the place of this one.
  return { login, isLoading: isBusy || (hasSucceeded && hasSession) };
}
