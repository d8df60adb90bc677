/*
 * Offers the current legal texts and the privacy version without any component.
 */
import { privacyAdapter } from '../privacy';
import { tosAdapter } from '../terms';

export const getTOSCopy = () => tosAdapter.getCopy();
export const getPrivacyCopy = () => privacyAdapter.getCopy();
export const getPrivacyVersion = () => privacyAdapter.getVersion();
