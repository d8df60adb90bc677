import type { SignInResult } from '@/model/records';
import { actionCreators } from '@/store/auth/authSlice';
import { useAppDispatch } from '@/store/hooks';
import { useLogin } from './useLogin';

/** Signs up with `request`, which creates the account and returns its first session. */
export function useSignup<Input extends unknown[]>(request: (...input: Input) => Promise<SignInResult>) {
  const dispatch = useAppDispatch();
  const { login, isLoading } = useLogin(request, {
    onAccepted: () => dispatch(actionCreators.setFirstSession(true)),
    onError: () => dispatch(actionCreators.setFirstSession(false)),
  });
  return { signup: login, isLoading };
}
