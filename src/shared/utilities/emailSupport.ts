import { SUPPORT_EMAIL } from '@/core/supportEmail';
import { I18n } from '@/localization';
import { showAlert } from '@/platform/alerts';
import { openURL } from '@/platform/links';

/** Opens a new e-mail to the support team. */
export async function emailSupport(): Promise<void> {
  try {
    await openURL(`mailto:${SUPPORT_EMAIL}`);
  } catch {
    const message = I18n.t('client.connectScreen.contactList.errorMessages.emailLinkError');
    showAlert({ title: '', message });
  }
}
