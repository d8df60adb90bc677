/*
 * Collects an e-mail address and a password for a new account and adds the agreements from the
 * footer when the rider submits. The inputs validate themselves and report the result, from which
 * the screen works out whether the button is enabled. Pressing the button and the keyboard's go
 * key both lead through the footer, because only that knows the agreements.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { I18n } from '@/localization';
import { Checkbox } from '@/shared/forms/Checkbox';
import { Fields } from '@/shared/forms/formControls';
import { InputEmail } from '@/shared/forms/InputEmail';
import { InputPassword } from '@/shared/forms/InputPassword';
import { FormScreen } from './FormScreen';
import { LoadingOverlay } from './LoadingOverlay';
import { SignupFooter, type SignupFooterHandle } from './SignupFooter';
import { useSignupEmail } from './useSignupEmail';

/** Where new riders get an account with their e-mail address. */
export function SignupEmail() {
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  // Both start as valid, so that they depend on the inputs' reports alone. The untouched form is
  // still not ready, because `isReady` also wants both fields filled.
  const [isEmailValid, setIsEmailValid] = useState(true);
  const [isPasswordValid, setIsPasswordValid] = useState(true);
  const [rememberMe, setRememberMe] = useState(true);
  const passwordInput = useRef<TextInput>(null);
  // The go key of the password field submits through this handle and not by calling `signup`,
  // which would lack the agreements.
  const footer = useRef<SignupFooterHandle>(null);
  const { signup, isLoading } = useSignupEmail();
  // One failed condition is enough: with a valid address and an empty password the button stays
  // disabled, as it does while a sign-up runs.
  const isReady = email !== '' && password !== '' && isEmailValid && isPasswordValid && !isLoading;

  return (
    <FormScreen>
      <Fields>
        <InputEmail
          floatingLabel
          placeholder={I18n.t('client.auth.signup.inputEmail.placeholder')}
          subtext={I18n.t('client.auth.signup.inputEmail.subtext')}
          validator="email"
          onValidityChange={setIsEmailValid}
          value={email}
          onChangeText={setEmail}
          submitBehavior="submit"
          enterKeyHint="next"
          onSubmitEditing={() => passwordInput.current?.focus()}
        />
        <InputPassword
          ref={passwordInput}
          floatingLabel
          placeholder={I18n.t('client.auth.signup.inputPassword.placeholder')}
          subtext={I18n.t('client.auth.signup.inputPassword.subtext')}
          validator="password"
          onValidityChange={setIsPasswordValid}
          value={password}
          onChangeText={setPassword}
          autoComplete="new-password"
          enterKeyHint="go"
          onSubmitEditing={() => footer.current?.submit()}
        />
        <Checkbox checked={rememberMe} onPress={() => setRememberMe(!rememberMe)}>
          {I18n.t('client.auth.login.rememberMeLabel')}
        </Checkbox>
      </Fields>
      <SignupFooter
        ref={footer}
        isButtonDisabled={!isReady}
        onPress={(agreements) => void signup({ email, password, rememberMe, ...agreements })}
      />
      {isLoading && <LoadingOverlay />}
    </FormScreen>
  );
}
