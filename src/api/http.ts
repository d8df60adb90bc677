import axios, { type AxiosResponse, isAxiosError } from 'axios';
import { pathOf } from '@/core/cleanError';
import { crashReports } from '@/platform/crashReports';
import { retryRead } from '@/platform/retryRead';
import { getAnswerLanguage } from './answerLanguage';
import { API_TIMEOUT_MS } from './apiTimeout';
import { checkAsker, connectedSession, currentRider } from './asker';
import { readsAreHeld } from './heldReads';
import { reachability } from './reachability';
import { beginRequest, endRequest } from './underWay';
import { firebaseApiUrl, v1ApiUrl, v2ApiUrl } from './urls';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Marks a request that goes out again with a new access token: it gets no third try. */
    newAuthRetryAttempt?: 1;
    /** Marks a request that belongs to no session: one by which a rider gets in. It carries no access token. */
    isOpen?: true;
    /** Noted by `http`: the rider who was signed in when the request was made. */
    asker?: string;
  }
}

/**
 * Sends every request. Every rejection is a `RequestFailure`, or `SessionEnded`: an answer reaches only the rider who
 * asked for it.
 */
export const http = axios.create({
  timeout: API_TIMEOUT_MS,
  adapter: (request) => (request.method === 'get' ? retryRead(() => transport(request)) : transport(request)),
});

/** What the HTTP client has for this platform. */
const transport = axios.getAdapter(axios.defaults.adapter);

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

http.interceptors.request.use(async (request) => {
  const { url = '', method = 'get', headers } = request;
  request.asker ??= request.isOpen ? '' : currentRider();
  if (method === 'get' && isOwn(url)) await readsAreHeld();
  const token = !request.isOpen && connectedSession()?.getAccessToken();
  if (token && isOwn(url) && !headers.has(TOKEN_HEADER)) headers.set(TOKEN_HEADER, token);
  const language = getAnswerLanguage();
  if (language) headers.set('accept-language', language);
  crashReports.addBreadcrumb({
    category: 'request',
    message: `${method.toUpperCase()} ${pathOf(url)}`,
  });
  beginRequest(request);
  return request;
});

http.interceptors.response.use(takeAnswer, async (error: unknown) => {
  const failure = cleanFailure(error);
  const request = isAxiosError(error) ? error.config : undefined;
  if (request) {
    if (isOwn(request.url ?? '') && failure.code !== 'ERR_CANCELED')
      reachability.note(Boolean(failure.response));
    endRequest(request);
    checkAsker(request.asker);
  }
  const isRefused = failure.response?.status === 401 && isOwn(request?.url ?? '');
  if (!request || !isRefused || request.isOpen || request.newAuthRetryAttempt) throw failure;

  const refused = String(request.headers.get(TOKEN_HEADER) ?? '');
  const token = await connectedSession()
    ?.renewAccessToken(refused)
    .catch((reason: unknown) => {
      throw cleanFailure(reason);
    });
  checkAsker(request.asker);
  if (!token) throw failure;
  request.headers.set(TOKEN_HEADER, token);
  return http.request({ ...request, newAuthRetryAttempt: 1 });
});

function takeAnswer(response: AxiosResponse): AxiosResponse {
  if (isOwn(response.config.url ?? '')) reachability.note(!isWebPage(response));
  endRequest(response.config);
  checkAsker(response.config.asker);
  if (isWebPage(response)) throw unanswered(response);
  return response;
}

/**
 * Our own server answers with data. A page comes from somebody in between, such as a café's network that wants its own
 * sign-in first: the request has not reached the server, whatever the status says.
 */
const isWebPage = ({ config, headers }: AxiosResponse) =>
  isOwn(config.url ?? '') && /^text\/html\b/i.test(String(headers['content-type']));

const unanswered = ({ config }: AxiosResponse) =>
  new RequestFailure('Network Error', pathOf(config.url ?? ''), 'ERR_NETWORK');

const TOKEN_HEADER = 'x-access-token';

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
  if (isWebPage(response)) return unanswered(response);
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
