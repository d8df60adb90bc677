import { deployment } from '@/platform/deployment';
import { openURL } from '@/platform/links';

/** The configuration keys for the addresses of Brumo's web site and help desk. */
type WebPage = 'GUIDELINES_URL' | 'FAQ_URL' | 'KNOWN_ISSUES_URL';

/** Opens a page in the browser. Rejects when no application can open it. */
export const openWebPage = (page: WebPage): Promise<void> => openURL(deployment.settings[page] ?? '');
