import { AgreementOptions } from '@/model/commands';
import type { AgreementRecord, EmailSignup } from '@/model/records';
import { getTOSVersion } from '@/shared/legal/tosVersion';

/** The rider's answers about the terms and about offers by mail, as every sign-up sends them. */
export type Agreements = Pick<EmailSignup, 'termsOfServiceAgreement' | 'marketingAgreements'>;

/** The answer for a checkbox, with the current time. */
export const toAgreement = (isTicked: boolean): AgreementRecord => ({
  agreement: isTicked ? AgreementOptions.EXPLICIT : AgreementOptions.NONE,
  version: getTOSVersion(),
  date: new Date(),
});
