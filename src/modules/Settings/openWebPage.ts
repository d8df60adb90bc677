import { deployment } from '@/platform/deployment';
import { openURL } from '@/platform/links';

/** The pages of Brumo's web site and of its help desk, by the deployment's names for their addresses. */
type WebPage = 'GUIDELINES_URL' | 'FAQ_URL' | 'KNOWN_ISSUES_URL';

/** Opens a page outside of the application. Rejects when nothing here can. */
export const openWebPage = (page: WebPage): Promise<void> => openURL(deployment.settings[page] ?? '');
