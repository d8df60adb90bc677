/*
 * Shows the privacy policy with the date label of its own page.
 */
import { I18n } from '@/localization';
import { DocumentPage } from './DocumentPage';
import { PrivacyComponent } from './privacy';

export const PrivacyScreen = () => (
  <DocumentPage document={PrivacyComponent} strings={I18n.t('client.privacyPage.updatedAt')} />
);
