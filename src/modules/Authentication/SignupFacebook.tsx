/*
 * Completes a sign-up for which the rider already has a Facebook token. The token and the profile
 * arrive as route parameters; the screen greets the rider by name, and the footer supplies the
 * agreements that are sent along with the token. While the request runs, the content is locked and
 * the button disabled.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { I18n } from '@/localization';
import { Lockable } from '@/shared/forms/Lockable';
import type { SignedOutParams } from '@/shared/navigation/routeParams';
import { Subtitle, Title } from '@/shared/onboarding/layout';
import { spacing } from '@/shared/theme/sizes';
import { FormScreen } from './FormScreen';
import { signOutOfFacebook } from './facebook';
import { SignupFooter } from './SignupFooter';
import { useSignupFacebook } from './useSignupFacebook';

/** Where riders who sign up with Facebook accept the terms. */
export function SignupFacebook({
  navigation,
  route: { params },
}: NativeStackScreenProps<SignedOutParams, 'RegisterFacebook'>) {
  const { signup, isLoading } = useSignupFacebook();
  const { data, token } = params;
  // The comma leads over to the name, which follows as a subtitle of its own.
  const greeting = `${I18n.t('client.auth.signup.confirmFB.title')},`;

  // Going back signs out of Facebook. A sign-up does not: it replaces the whole navigator, without this event.
  useEffect(() => navigation.addListener('beforeRemove', signOutOfFacebook), [navigation]);

  return (
    <FormScreen>
      <Title align="center">{greeting}</Title>
      <Subtitle align="center" style={{ marginBottom: spacing(4) }}>
        {data.name}
      </Subtitle>
      <Lockable isLocked={isLoading}>
        <SignupFooter
          isButtonDisabled={isLoading}
          onPress={(agreements) => void signup({ ...agreements, token: token.accessToken, version: '2' })}
        />
      </Lockable>
    </FormScreen>
  );
}
