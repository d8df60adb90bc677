import type { Session } from '@/model/records';
import { actionCreators } from '@/store/auth/authSlice';
import { useAppDispatch } from '@/store/hooks';
import { useLogin } from './useLogin';

/** Signs up with `request`, which creates the account and returns its first session. */
export function useSignup<Input extends unknown[]>(request: (...input: Input) => Promise<Session>) {
  const dispatch = useAppDispatch();
  const setFirstSession = (isFirst: boolean) => () => void dispatch(actionCreators.setFirstSession(isFirst));
  const { login, isLoading } = useLogin(request, {
    onAccepted: setFirstSession(true),
    onFailure: setFirstSession(false),
  });
  return { signup: login, isLoading };
}
