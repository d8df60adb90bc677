import { RequestFailure, USER_MESSAGE_HEADER } from '@/api/http';
import { I18n } from '@/localization';
import { hasNoResponse } from '@/store/notificationBar/getErrorMessage';

interface ResponseError {
  readonly message: string;
  /** Whether a retry may help. */
  readonly isRecoverable: boolean;
}

/**
 * Returns a function that explains a failed request. `domain` names the content, as in "Looks like this Post no longer
 * exists".
 */
export const useResponseError =
  (domain = 'Resource') =>
  (error: unknown) =>
    getResponseError(error, domain);

function getResponseError(error: unknown, domain: string): ResponseError {
  const { status, headers } = (error instanceof RequestFailure && error.response) || {};
  const message =
    headers?.[USER_MESSAGE_HEADER] ||
    I18n.tWithFallback(
      `client.components.responseErrors.${status}`,
      I18n.t(hasNoResponse(error) ? 'client.errors.offline' : 'client.components.responseErrors.fallback'),
      { domain },
    );
  return { message, isRecoverable: status !== 401 && status !== 403 && status !== 404 };
}
