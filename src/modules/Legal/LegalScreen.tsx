import { I18n } from '@/localization';
import { TOSComponent } from '.';
import { AgreementsComponent } from './AgreementsComponent';
import { DocumentPage } from './DocumentPage';

/** The terms of service. */
export const LegalScreen = () => (
  <DocumentPage>
    <TOSComponent
      render={(title, notice, sections, updatedAt) => (
        <AgreementsComponent
          {...{ title, notice, sections, updatedAt }}
          strings={I18n.t('client.legalPage.updatedAt')}
        />
      )}
    />
  </DocumentPage>
);
