import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { showAlert } from '@/platform/alerts';

/** Opens a page of the system's settings. If that fails, an alert says so, with `message` as instructions. */
export function openOrAlert(open: () => Promise<void>, message?: string): void {
  open().catch((error: unknown) => {
    logger.warn(error);
    showAlert({ title: I18n.t('client.activities.batterySaver.settingsAlert.title'), message });
  });
}
