import axios, { isAxiosError } from 'axios';
import { pathOf } from '@/core/cleanError';
import { logger } from '@/core/logger';
import { crashReports } from '@/platform/crashReports';
import { getAnswerLanguage } from './answerLanguage';
import { API_TIMEOUT_MS } from './apiTimeout';
import { firebaseApiUrl, v1ApiUrl, v2ApiUrl } from './urls';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Marks a request that goes out again with a new access token: it gets no third try. */
    newAuthRetryAttempt?: 1;
  }
}

/** Sends every request but the renewal of a session. Every rejection is a `RequestFailure`. */
export const http = axios.create({ timeout: API_TIMEOUT_MS });

export interface SessionConnection {
  /** Empty while nobody is signed in. */
  getAccessToken(): string;
  /** Gives a token in place of the one that was refused; nothing when there is no session to renew. */
  renewAccessToken(refused: string): Promise<string | null>;
}

let session: SessionConnection | undefined;

/** From now on requests to Brumo's own server speak for the signed-in rider, whose refused token is renewed. */
export function connectSession(connection: SessionConnection): void {
  session = connection;
}

/** All that a caller learns of a failed request: it holds no password, token or key that was sent with it. */
export class RequestFailure extends Error {
  override name = 'RequestFailure';

  constructor(
    message: string,
    /** Without the host and without the query. */
    readonly path: string,
    /** Why no answer came, such as "ERR_NETWORK"; "ERR_CANCELED" when the caller gave the request up. */
    readonly code?: string,
    readonly response?: FailedResponse,
  ) {
    super(message);
  }
}

/** Of an answer: what the server wants the rider to read. */
export const USER_MESSAGE_HEADER = 'x-user-error-message';

export interface FailedResponse {
  readonly status: number;
  /** By their names in lower case. */
  readonly headers: Readonly<Record<string, string>>;
  readonly data: unknown;
}

http.interceptors.request.use((request) => {
  const { url = '', method = 'get', headers } = request;
  const token = session?.getAccessToken();
  if (token && isOwn(url) && !headers.has(TOKEN_HEADER)) headers.set(TOKEN_HEADER, token);
  const language = getAnswerLanguage();
  if (language) headers.set('accept-language', language);
  crashReports.addBreadcrumb({
    category: 'request',
    message: `${method.toUpperCase()} ${url.replace(/[?#].*/, '')}`,
  });
  return request;
});

http.interceptors.response.use(undefined, async (error: unknown) => {
  const failure = cleanFailure(error);
  const request = isAxiosError(error) ? error.config : undefined;
  const isRefused = failure.response?.status === 401 && isOwn(request?.url ?? '');
  if (!request || !isRefused || request.newAuthRetryAttempt) throw failure;

  const token = await renewAccessToken(String(request.headers.get(TOKEN_HEADER) ?? ''));
  if (!token) throw failure;
  request.headers.set(TOKEN_HEADER, token);
  return http.request({ ...request, newAuthRetryAttempt: 1 });
});

const TOKEN_HEADER = 'x-access-token';

async function renewAccessToken(refused: string): Promise<string | null> {
  try {
    return (await session?.renewAccessToken(refused)) ?? null;
  } catch (error) {
    // The caller hears why its own request was refused.
    logger.error(error);
    return null;
  }
}

/** Whether a request goes to Brumo's own server. No other may see the access token. */
const isOwn = (url: string) =>
  [v1ApiUrl, v2ApiUrl, firebaseApiUrl].some((base) => url === base || url.startsWith(`${base}/`));

function cleanFailure(error: unknown): RequestFailure {
  if (error instanceof RequestFailure) return error;
  const message = error instanceof Error ? error.message : String(error);
  if (!isAxiosError(error)) return new RequestFailure(message, '');
  const { config, code, response } = error;
  const path = pathOf(config?.url ?? '');
  if (!response) return new RequestFailure(message, path, code);
  const headers = Object.entries(response.headers).map(([name, value]) => [
    name.toLowerCase(),
    readHeader(String(value)),
  ]);
  return new RequestFailure(message, path, code, {
    status: response.status,
    headers: Object.fromEntries(headers),
    data: response.data,
  });
}

/** A header's bytes may come as one letter each, although the server writes UTF-8. */
function readHeader(value: string): string {
  try {
    const inHex = (byte: string) => `%${byte.charCodeAt(0).toString(16)}`;
    return decodeURIComponent(value.replace(/[%\u0080-\u00ff]/g, inHex));
  } catch {
    // It was no UTF-8, or has been read as such already.
    return value;
  }
}
