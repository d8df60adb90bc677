/*
 * Gives the privacy policy its version and date, and builds the component that shows it.
 */
import { agreement, PrivacyAdapter } from './agreementDocument';
import { documentComponent } from './documentComponent';
import { privacyPolicy } from './wording/privacyPolicy';

export const privacyVersions = { v1: agreement(1, '2019-10-31', privacyPolicy) };

/**
 * A newer version appears only once it is named here.
 */
export const privacyAdapter = new PrivacyAdapter(privacyVersions.v1);
export const PrivacyComponent = documentComponent(privacyAdapter);
