/*
 * Asks the server to mail a password reset and shows the server's own answer in the notification
 * bar. The typed address lives in local state, and both the button and the keyboard's send key
 * start the same request. While it runs, both are blocked, so one request has to end before the
 * next.
 */
import { useState } from 'react';
import { requestPasswordReset } from '@/api/session';
import { SUPPORT_EMAIL } from '@/core/supportEmail';
import { I18n } from '@/localization';
import { PrimarySkewedButton } from '@/shared/components/SkewedButton';
import { InputEmail } from '@/shared/forms/InputEmail';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { CenteredRow } from '@/shared/onboarding/layout';
import { InlineLink } from '@/shared/richText/InlineLink';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { emailSupport } from '@/shared/utilities/emailSupport';
import { FormScreen } from './FormScreen';

/** Sends a mail to riders who forgot their password. */
export function Forgot() {
  const [email, setEmail] = useState('');
  const { success } = useNotificationBar();
  const [request, isBusy] = useAsyncTask(async () => {
    const { data } = await requestPasswordReset({ email: email.trim() });
    success(data.message);
  });
  // The send key has to check this itself, because disabling the button does not affect the
  // keyboard.
  const isReady = email !== '' && !isBusy;
  // The space at the end separates the sentence from the link: JSX drops the line break between
  // them.
  const help = `${I18n.t('client.auth.forgot.footerMessage')} `;

  return (
    <FormScreen>
      <Message>{I18n.t('client.auth.forgot.message')}</Message>
      <InputEmail
        floatingLabel
        placeholder={I18n.t('client.auth.forgot.email.placeholder')}
        value={email}
        onChangeText={setEmail}
        enterKeyHint="send"
        onSubmitEditing={() => isReady && void request()}
      />
      <Submit>
        <PrimarySkewedButton
          title={I18n.t('client.auth.forgot.resetBtn')}
          disabled={!isReady}
          onPress={() => void request()}
        />
      </Submit>
      <Message>
        {help}
        <Link onPress={() => void emailSupport()}>{SUPPORT_EMAIL}</Link>
      </Message>
    </FormScreen>
  );
}

const Message = styled(Body)({ textAlign: 'center' });
const Submit = styled(CenteredRow)({ paddingVertical: spacing(3) });
const Link = styled(InlineLink)({ color: colors.blue1 });
