import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { I18n } from '@/localization';
import { PrimaryButton } from '@/shared/components/buttons';
import { KeyboardAvoidingContainer } from '@/shared/components/themedContainers';
import { Fonts } from '@/shared/theme/fonts';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { LoadingOverlay } from './LoadingOverlay';
import { useLoginEmail } from './useLoginEmail';

/** Signs a rider in with e-mail and password. */
export function Login() {
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const passwordInput = useRef<TextInput>(null);
  const { login, isLoading } = useLoginEmail();
  const isReady = email !== '' && password !== '' && !isLoading;
  const submit = () => void login({ email, password });

  return (
    <KeyboardAvoidingContainer behavior={Platform.OS === 'ios' ? 'padding' : undefined}>
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        <Image
          source={require('../../../assets/wordmark.svg')}
          style={styles.wordmark}
          contentFit="contain"
          accessible={false}
        />
        <Input
          label={I18n.t('client.auth.login.email.placeholder')}
          value={email}
          onChangeText={setEmail}
          autoComplete="email"
          inputMode="email"
          autoCapitalize="none"
          autoCorrect={false}
          submitBehavior="submit"
          enterKeyHint="next"
          onSubmitEditing={() => passwordInput.current?.focus()}
        />
        <Input
          ref={passwordInput}
          label={I18n.t('client.auth.login.password.placeholder')}
          value={password}
          onChangeText={setPassword}
          autoComplete="current-password"
          secureTextEntry
          enterKeyHint="go"
          onSubmitEditing={() => isReady && submit()}
        />
        <PrimaryButton title={I18n.t('client.auth.login.loginBtn')} disabled={!isReady} onPress={submit} />
      </ScrollView>
      {isLoading && <LoadingOverlay />}
    </KeyboardAvoidingContainer>
  );
}

function Input({ label, ...props }: TextInputProps & { label: string; ref?: React.Ref<TextInput> }) {
  const { textDefault } = useTheme();
  return (
    <Field
      {...props}
      accessibilityLabel={label}
      placeholder={label}
      placeholderTextColor={withAlpha(textDefault, 60)}
    />
  );
}

const Field = styled(TextInput)((theme) => ({
  height: spacing(7),
  paddingHorizontal: spacing(2),
  borderRadius: spacing(0.5),
  backgroundColor: theme.flatInput,
  color: theme.textHighContrast,
  fontFamily: Fonts.OVERPASS_REGULAR,
  fontSize: 18,
}));

const styles = StyleSheet.create({
  wordmark: { height: spacing(5), marginBottom: spacing(2) },
  form: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: spacing(2),
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    padding: spacing(3),
  },
});
