/*
 * Collects the rider's consent at the foot of a sign-up form and passes it to the form's
 * `onPress`. Two local states hold the ticks, and they become agreement records only when the form
 * is submitted. The button and the `submit` handle, which a parent can call through `ref`, share
 * the same condition and the same function, so neither gets past unaccepted terms.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { openURL } from '@/platform/links';
import { PrimarySkewedButton } from '@/shared/components/SkewedButton';
import { Checkbox } from '@/shared/forms/Checkbox';
import { CenteredRow } from '@/shared/onboarding/layout';
import { InlineLink } from '@/shared/richText/InlineLink';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { type Agreements, toAgreement } from './agreements';
import { TERMS_URL } from './termsUrl';

interface SignupFooterProps {
  /** Called with the rider's answers about the terms and about news by mail. */
  onPress: (agreements: Agreements) => void;
  isButtonDisabled: boolean;
  ref?: Ref<SignupFooterHandle>;
}

export interface SignupFooterHandle {
  /** Presses the button, if it is enabled. */
  submit(): void;
}

/** The checkboxes and the button of every sign-up form. The button is disabled until the terms are accepted. */
export function SignupFooter({ onPress, isButtonDisabled, ref }: SignupFooterProps) {
  const [acceptsTerms, setAcceptsTerms] = useState(false);
  // While the configuration hides the second checkbox, nothing can tick it, so the marketing
  // answer is sent as `NONE`.
  const [wantsNews, setWantsNews] = useState(false);
  const { REGISTRATION_MARKETING_OPT_IN_VISIBLE } = useConfig();
  const terms = `${I18n.t('client.auth.signup.terms.tos')} `;
  const termsLink = I18n.t('client.auth.signup.terms.tosLink');
  const fullStop = '.';
  const isDisabled = isButtonDisabled || !acceptsTerms;
  // `toAgreement` runs at this moment, so the dates are those of the submission and not those of
  // the ticks.
  const submit = () =>
    onPress({
      termsOfServiceAgreement: toAgreement(acceptsTerms),
      marketingAgreements: toAgreement(wantsNews),
    });
  // Without a dependency list the handle is rebuilt with each render. With an empty list, it would
  // keep the first `isDisabled`, which is true, and never submit.
  useImperativeHandle(ref, () => ({ submit: () => !isDisabled && submit() }));

  return (
    <>
      <Checkbox
        checked={acceptsTerms}
        onPress={() => setAcceptsTerms(!acceptsTerms)}
        accessibilityLabel={terms + termsLink}
      >
        {terms}
        <Link onPress={() => void openTerms()}>{termsLink}</Link>
        {fullStop}
      </Checkbox>
      {REGISTRATION_MARKETING_OPT_IN_VISIBLE && (
        <Checkbox checked={wantsNews} onPress={() => setWantsNews(!wantsNews)}>
          {I18n.t('client.auth.signup.terms.marketing')}
        </Checkbox>
      )}
      <Submit>
        <PrimarySkewedButton
          title={I18n.t('client.auth.signup.nextBtn')}
          disabled={isDisabled}
          onPress={submit}
        />
      </Submit>
    </>
  );
}

const openTerms = () => openURL(TERMS_URL).catch(logger.error);

const Link = styled(InlineLink)({ color: colors.blue });
const Submit = styled(CenteredRow)({ paddingVertical: spacing(5) });
