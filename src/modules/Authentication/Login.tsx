/*
 * Signs riders in with e-mail and password, or through Facebook and, where supported, Apple. The
 * form's state lives in `Login`: stored credentials fill it in, the rider edits it, and
 * `useLoginEmail` receives it together with the choice to be remembered. While that login runs, an
 * overlay covers the form and the ways to submit it are closed. The provider buttons take nothing
 * from the form.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { I18n } from '@/localization';
import { SignedOutRoutes } from '@/model/routes';
import { appleSignIn } from '@/platform/appleSignIn';
import { PrimarySkewedButton } from '@/shared/components/SkewedButton';
import { TouchArea } from '@/shared/components/touchAreas';
import { Checkbox } from '@/shared/forms/Checkbox';
import { Fields } from '@/shared/forms/formControls';
import { InputEmail } from '@/shared/forms/InputEmail';
import { InputPassword } from '@/shared/forms/InputPassword';
import { CenteredRow, Subtitle } from '@/shared/onboarding/layout';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { FormScreen } from './FormScreen';
import { LoadingOverlay } from './LoadingOverlay';
import { SuperImportantAppleButton } from './SuperImportantAppleButton';
import { useLoginEmail } from './useLoginEmail';
import { useStoredCredentials } from './useStoredCredentials';
import { V2FBLoginButton } from './V2FBLoginButton';

/** Where riders with an account sign in. */
export function Login() {
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [rememberMe, setRememberMe] = useState(true);
  // Lets the next key of the e-mail field move the focus to the password.
  const passwordInput = useRef<TextInput>(null);
  const { navigate } = useNavigation();
  const { login, isLoading } = useLoginEmail();

  // Fills in the form once the stored credentials have been read.
  const remembered = useStoredCredentials();
  // Holds the credentials that were last copied into the form. They are compared by identity, so
  // `useStoredCredentials` has to return the same object until its content changes: a new one on
  // each render would overwrite what the rider types and render without end.
  const [filledIn, setFilledIn] = useState(remembered);
  // Setting state during the render makes React start over before it shows anything, so the empty
  // fields don't flash as they would with an effect. `setFilledIn` is what ends this: on the next
  // pass both are equal.
  if (filledIn !== remembered) {
    setFilledIn(remembered);
    // A missing value becomes an empty string, because `isReady` compares with '' and would take
    // undefined for a filled field.
    setEmail(remembered.email ?? '');
    setPassword(remembered.password ?? '');
  }

  const isReady = email !== '' && password !== '' && !isLoading;
  // Does not check `isReady` itself: the button is disabled instead, and the password field checks
  // before it calls this.
  const submit = () => void login({ email, password, rememberMe });

  return (
    <FormScreen>
      <Fields>
        <InputEmail
          floatingLabel
          placeholder={I18n.t('client.auth.login.email.placeholder')}
          value={email}
          onChangeText={setEmail}
          submitBehavior="submit"
          enterKeyHint="next"
          onSubmitEditing={() => passwordInput.current?.focus()}
        />
        <InputPassword
          ref={passwordInput}
          floatingLabel
          placeholder={I18n.t('client.auth.login.password.placeholder')}
          value={password}
          onChangeText={setPassword}
          enterKeyHint="go"
          onSubmitEditing={() => isReady && submit()}
        />
        <Checkbox checked={rememberMe} onPress={() => setRememberMe(!rememberMe)}>
          {I18n.t('client.auth.login.rememberMeLabel')}
        </Checkbox>
      </Fields>
      <Submit>
        <PrimarySkewedButton
          title={I18n.t('client.auth.login.loginBtn')}
          disabled={!isReady}
          onPress={submit}
        />
      </Submit>
      <ForgotPasswordLink accessibilityRole="link" onPress={() => navigate(SignedOutRoutes.ForgotPassword)}>
        <ForgotPasswordText>{I18n.t('client.auth.login.forgotPasswordLink')}</ForgotPasswordText>
      </ForgotPasswordLink>
      <ProviderButtons />
      {isLoading && <LoadingOverlay />}
    </FormScreen>
  );
}

/**
 * Chooses the layout by whether Apple's sign-in is supported. Without it, Facebook stands alone as
 * a wide button with a text; with it, both shrink to logos side by side and need the line above
 * them to explain what they do.
 */
function ProviderButtons() {
  if (!appleSignIn.isSupported) {
    return (
      <CenteredRow style={{ marginTop: spacing(1) }}>
        <V2FBLoginButton preset="continue" width="80%" />
      </CenteredRow>
    );
  }
  return (
    <View>
      <Or>{I18n.t('client.auth.login.orLogInWith')}</Or>
      <Providers>
        <SuperImportantAppleButton preset="iconOnly" />
        <V2FBLoginButton preset="iconOnly" />
      </Providers>
    </View>
  );
}

const Submit = styled(CenteredRow)({ marginTop: spacing(3) });
const ForgotPasswordLink = styled(TouchArea)({ alignSelf: 'center' });
const ForgotPasswordText = styled(Subtitle)({ marginBottom: 0, color: colors.blue1, fontSize: 14 });
const Or = styled(Body)({
  marginTop: spacing(1),
  marginBottom: spacing(2),
  color: colors.nearWhite,
  textAlign: 'center',
  textTransform: 'uppercase',
});
const Providers = styled(CenteredRow)({
  alignSelf: 'center',
  width: '50%',
  justifyContent: 'space-evenly',
});
