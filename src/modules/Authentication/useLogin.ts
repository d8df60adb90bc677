import { useState } from 'react';
import { logger } from '@/core/logger';
import type { SignInResult } from '@/model/records';
import { getCurrentUser } from '@/platform/authentication';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useStartWaiting } from '@/shared/navigation/useStartWaiting';
import { actionCreators } from '@/store/auth/authSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAuthSuccess } from './useAuthSuccess';

interface LoginCallbacks {
  /** Called when the server has accepted the rider, before the session starts. */
  readonly onAccepted?: () => void;
  /** Called when the sign-in has failed or was given up, to clean up, such as by signing out of Facebook. */
  readonly onError?: () => void;
}

const noop = () => {};

/**
 * Signs a rider in with the session that `request` gets from the server, or does nothing if there is none because the
 * rider has cancelled. Errors are shown to the rider.
 */
export function useLogin<Input extends unknown[]>(
  request: (...input: Input) => Promise<SignInResult | undefined>,
  { onAccepted = noop, onError = noop }: LoginCallbacks = {},
) {
  const [hasSucceeded, setSucceeded] = useState(false);
  const hasAccessToken = useAppSelector(({ auth }) => auth.accessToken !== '');
  const startSession = useAuthSuccess();
  const startWaiting = useStartWaiting();
  const dispatch = useAppDispatch();

  const [login, isBusy] = useAsyncTask(async (...input: Input) => {
    const isAwaited = startWaiting();
    try {
      const session = await request(...input);
      if (!session) return;
      onAccepted();
      if (await startSession(session, isAwaited)) setSucceeded(true);
      else onError();
    } catch (error) {
      onError();
      if (!isAwaited()) return logger.info(error);
      // After a wrong password there is no session to end, and a logout would delete a link that waits for the sign-in.
      if (getCurrentUser()) dispatch(actionCreators.logout());
      throw error;
    }
  });

  // Stays busy after a success, until the signed-in screens replace this one.
  return { login, isLoading: isBusy || (hasSucceeded && hasAccessToken) };
}
