import { API_TIMEOUT_MS } from '@/api/apiTimeout';
import { I18n } from '@/localization';

/**
 * Settles like `answer`, unless that takes too long: what comes later is ignored. This is for what the server is asked.
 * Riders may take their time with Facebook's and Apple's questions.
 */
export function withTimeout<Answer>(answer: Promise<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(I18n.t('client.errors.timeout')), API_TIMEOUT_MS);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
