/** What navigation opens. */
export { LegalScreen } from './LegalScreen';
export { PrivacyScreen } from './PrivacyScreen';
