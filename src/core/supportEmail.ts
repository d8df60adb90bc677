import { deployment } from '@/platform/deployment';

/** Where riders get help from a person. */
export const SUPPORT_EMAIL = deployment.settings.SUPPORT_EMAIL ?? '';
