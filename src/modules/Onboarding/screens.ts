/** What navigation opens. */
export { Onboarding } from './Onboarding';
