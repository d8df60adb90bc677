/** `src/navigation/signedOutScreens.ts` loads these screens lazily, all at once. */
export { LegalScreen } from './LegalScreen';
export { PrivacyScreen } from './PrivacyScreen';
