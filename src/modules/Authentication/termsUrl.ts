import { deployment } from '@/platform/deployment';

/** The terms of service as a page of Brumo's web site. */
export const TERMS_URL = deployment.settings.TERMS_URL ?? '';
