import { getTOSVersion } from '@/shared/legal/tosVersion';
import { agreement, TosAdapter } from './agreementDocument';
import { documentComponent } from './documentComponent';
import { firstTerms } from './wording/firstTerms';
import { terms, termsBeforeMessages } from './wording/terms';

export { getTOSVersion };

export const tosVersions = {
  v1: agreement(1, '2019-11-04', firstTerms),
  v2: agreement(2, '2020-01-09', termsBeforeMessages),
  v3: agreement(3, '2020-01-09', termsBeforeMessages),
  v4: agreement(4, '2020-08-10', terms),
  v5: agreement(5, '2020-10-06', terms),
};

/**
 * The version number comes from a module of its own: signing up needs only that, and the first page should not load the
 * wording.
 */
export const tosAdapter = new TosAdapter(tosVersions[`v${getTOSVersion()}` as const]);
export const TOSComponent = documentComponent(tosAdapter);
