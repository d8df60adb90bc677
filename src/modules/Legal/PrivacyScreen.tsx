import { I18n } from '@/localization';
import { PrivacyComponent } from '.';
import { DocumentPage } from './DocumentPage';

export const PrivacyScreen = () => (
  <DocumentPage document={PrivacyComponent} strings={I18n.t('client.privacyPage.updatedAt')} />
);
