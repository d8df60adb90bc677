/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { Onboarding } from './Onboarding';
