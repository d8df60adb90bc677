/*
 * Exchanges a Facebook token for a session, or leads a new rider to the registration page with the
 * same token.
 */
import { useNavigation } from '@react-navigation/native';
import { loginWithFacebook } from '@/api/session';
import { SignedOutRoutes } from '@/model/routes';
import type { FacebookToken } from '@/platform/facebookLogin';
import { signOutOfFacebook } from './facebook';
import { useLogin } from './useLogin';
import { withTimeout } from './withTimeout';

/** Signs in with Facebook. Riders without an account are asked to accept the terms first. */
export function useLoginFacebook() {
  const navigation = useNavigation();

  async function signIn({ token }: { token: FacebookToken }) {
    const response = await withTimeout(loginWithFacebook(token.accessToken));
    if (!response.termsRequired) return response;
    // A rider who has left the page meanwhile isn't pulled to the form. Either way `signIn`
    // returns `undefined`, so `useLogin` starts no session and doesn't call `onError`, which would
    // sign out of Facebook.
    if (navigation.isFocused())
      navigation.navigate(SignedOutRoutes.RegisterFacebook, { data: response.data, token });
  }

  return useLogin(signIn, { onError: signOutOfFacebook });
}
