import { AgreementOptions } from '@/model/commands';
import type { Agreement, EmailSignup } from '@/model/records';
import { getTOSVersion } from '@/shared/legal/tosVersion';

/** What every sign-up says about the terms and about offers by mail. */
export type Agreements = Pick<EmailSignup, 'termsOfServiceAgreement' | 'marketingAgreements'>;

/** The answer that a box gives at this moment. */
export const answer = (isTicked: boolean): Agreement => ({
  agreement: isTicked ? AgreementOptions.EXPLICIT : AgreementOptions.NONE,
  version: getTOSVersion(),
  date: new Date(),
});
