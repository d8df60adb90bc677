import { API_TIMEOUT_MS } from '@/api/apiTimeout';
import { I18n } from '@/localization';

/** Settles like `answer`, unless that takes too long. What comes later is ignored. */
export function withTimeout<Answer>(answer: Promise<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(I18n.t('client.errors.timeout')), API_TIMEOUT_MS);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
