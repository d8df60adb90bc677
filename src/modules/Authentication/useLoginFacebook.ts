import { useNavigation } from '@react-navigation/native';
import { loginWithFacebook } from '@/api/session';
import { SignedOutRoutes } from '@/model/routes';
import type { FacebookToken } from '@/platform/facebookLogin';
import { leaveFacebook } from './facebook';
import { useLogin } from './useLogin';
import { withTimeout } from './withTimeout';

/** Signs in whom Facebook vouches for. Who is new gets to the terms first. */
export function useLoginFacebook() {
  const { navigate } = useNavigation();

  async function signIn({ token }: { token: FacebookToken }) {
    const answer = await withTimeout(loginWithFacebook(token.accessToken));
    if (!answer.termsRequired) return answer;
    navigate(SignedOutRoutes.RegisterFacebook, { data: answer.data, token });
  }

  return useLogin(signIn, { onFailure: leaveFacebook });
}
