import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { showAlert } from '@/platform/alerts';

/** For a page of the system's settings: where it does not open, the rider is told so, and `message` says what to do then. */
export function openOrTell(open: () => Promise<void>, message?: string): void {
  open().catch((error: unknown) => {
    logger.warn(error);
    showAlert({ title: I18n.t('client.activities.batterySaver.settingsAlert.title'), message });
  });
}
