import { API_TIMEOUT_MS } from '@/api/apiTimeout';
import { I18n } from '@/localization';

/**
 * Settles like `request`, or rejects if that takes too long. For requests to the server only, not for the dialogs of
 * Facebook and Apple, where riders may take their time.
 */
export function withTimeout<Data>(request: Promise<Data>): Promise<Data> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(I18n.t('client.errors.timeout')), API_TIMEOUT_MS);
    request.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
