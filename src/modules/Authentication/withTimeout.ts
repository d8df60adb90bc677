import { API_TIMEOUT_MS } from '@/api/apiTimeout';
import { I18n } from '@/localization';

/**
 * Settles like `request`, or rejects if that takes too long. It is for requests to the server: in the dialogs of
 * Facebook and Apple riders may take their time.
 */
export function withTimeout<Data>(request: Promise<Data>): Promise<Data> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(I18n.t('client.errors.timeout')), API_TIMEOUT_MS);
    request.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
