import { USER_MESSAGE_HEADER } from '@/api/http';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { NO_CONNECTION, TIMED_OUT } from '@/platform/failure';

const { SET_FALLBACK_ERROR_MESSAGE } = configService.buildConfig;

/** The fields that errors of any kind may have: failed requests and other thrown errors. */
interface Failure {
  readonly message?: string;
  readonly code?: unknown;
  readonly cause?: unknown;
  readonly response?: {
    readonly status?: number;
    readonly headers?: Readonly<Record<string, unknown>>;
  };
}

const textsByStatus = {
  401: 'client.errors.unauthorized',
  403: 'client.errors.forbidden',
  404: 'client.errors.notFound',
} as const;

/** The error codes for a missing connection: our own, and Firebase's. */
const offlineCodes: readonly unknown[] = [NO_CONNECTION, 'auth/network-request-failed'];

/** Whether something failed because there was no connection. */
export function isOffline(error: unknown): boolean {
  const { code, cause } = (error ?? {}) as Failure;
  return offlineCodes.includes(code) || (cause !== undefined && isOffline(cause));
}

/** The number varies, because requests may have their own timeouts. */
const isTimeout = (error: unknown): boolean => {
  const { code, message = '' } = (error ?? {}) as Failure;
  return code === TIMED_OUT || /^timeout of \d+ms exceeded$/.test(message);
};

/** Errors from phones' native modules and from Firebase have messages for developers, always in English. */
const isTechnical = (message = '') => message.includes('→ Caused by: ') || message.startsWith('Firebase: ');

/** Whether there was no response. On a bad connection, requests often time out although the device counts as online. */
export const hasNoResponse = (error: unknown): boolean => isOffline(error) || isTimeout(error);

/**
 * The text for an error of any kind: the server's message, if it sent one. `undefined` when there is nothing to show.
 */
export function getErrorMessage(error: unknown): string | undefined {
  if (!error) return undefined;
  if (typeof error === 'string') {
    logger.debug(error);
    return error;
  }

  const { response, message } = error as Failure;
  if (response) {
    const serverMessage = getServerMessage(error);
    if (serverMessage) return serverMessage;
    if (!response.status) return undefined;
    return I18n.t(textsByStatus[response.status as keyof typeof textsByStatus] ?? 'client.errors.generic');
  }
  if (isOffline(error)) return I18n.t('client.errors.offline');
  if (isTimeout(error)) return I18n.t('client.errors.timeout');
  if (isTechnical(message)) return I18n.t('client.errors.general');
  return message || (SET_FALLBACK_ERROR_MESSAGE ? I18n.t('client.errors.general') : undefined);
}

/** The message for the rider that the server sent with its refusal, if any. */
export function getServerMessage(error: unknown): string | undefined {
  const { response, cause } = (error ?? {}) as Failure;
  const message = response?.headers?.[USER_MESSAGE_HEADER];
  if (message) return String(message);
  return cause ? getServerMessage(cause) : undefined;
}
