import { I18n } from '@/localization';
import { DocumentPage } from './DocumentPage';
import { TOSComponent } from './terms';

/** The terms of service. */
export const LegalScreen = () => (
  <DocumentPage document={TOSComponent} strings={I18n.t('client.legalPage.updatedAt')} />
);
