import type { Session } from '@/model/records';
import { actionCreators } from '@/store/auth/authSlice';
import { useAppDispatch } from '@/store/hooks';
import { useLogin } from './useLogin';

/** Signs in with an account that `request` makes: the rider's first session. */
export function useSignup<Input extends unknown[]>(request: (...input: Input) => Promise<Session>) {
  const dispatch = useAppDispatch();
  const mark = (isFirst: boolean) => () => void dispatch(actionCreators.setFirstSession(isFirst));
  const { login, isLoading } = useLogin(request, { onAccepted: mark(true), onFailure: mark(false) });
  return { signup: login, isLoading };
}
