import { I18n } from '@/localization';
import { TOSComponent } from '.';
import { DocumentPage } from './DocumentPage';

/** The terms of service. */
export const LegalScreen = () => (
  <DocumentPage document={TOSComponent} strings={I18n.t('client.legalPage.updatedAt')} />
);
