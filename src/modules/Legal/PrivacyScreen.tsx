import { I18n } from '@/localization';
import { PrivacyComponent } from '.';
import { AgreementsComponent } from './AgreementsComponent';
import { DocumentPage } from './DocumentPage';

export const PrivacyScreen = () => (
  <DocumentPage>
    <PrivacyComponent
      render={(title, notice, sections, updatedAt) => (
        <AgreementsComponent
          {...{ title, notice, sections, updatedAt }}
          strings={I18n.t('client.privacyPage.updatedAt')}
        />
      )}
    />
  </DocumentPage>
);
