import { crashReports } from '@/platform/crashReports';
import { CANCELED, NO_CONNECTION, PlatformFailure } from '@/platform/failure';
import { redactedPath } from '@/platform/redactUrls';
import { retryRead } from '@/platform/retryRead';
import { type TransportResponse, transport } from '@/platform/transport';
import { getAcceptLanguage } from './acceptLanguage';
import { API_TIMEOUT_MS } from './apiTimeout';
import { parseWithOwnWrites } from './ownWrites';
import { currentReadPause } from './pausedReads';
import { trackRequest } from './pendingRequests';
import { reachability } from './reachability';
import { assertSameRider, connectedSession, getSessionRiderId } from './sessionConnection';
import { firebaseApiUrl, v1ApiUrl, v2ApiUrl } from './urls';
import { withQuery } from './withQuery';

interface RequestOptions {
  /** Become the URL's query, as `withQuery` writes it. */
  readonly params?: object;
  /** Is sent as JSON. */
  readonly data?: object;
  readonly headers?: Readonly<Record<string, string>>;
  /** In milliseconds, until the whole response has arrived. */
  readonly timeout?: number;
  readonly signal?: AbortSignal;
  /** For sign-ins and sign-ups: they belong to no session and carry no access token. */
  readonly isAnonymous?: boolean;
  /** Whether a browser completes the request although the page closes. */
  readonly keepalive?: boolean;
}

export interface HttpRequest extends RequestOptions {
  readonly url: string;
  readonly method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
}

export interface HttpResponse<Data> {
  readonly status: number;
  /** The parsed JSON of the body. Without JSON it is the text, which may be empty. */
  readonly data: Data;
}

/**
 * The client for all HTTP requests. They reject with a `RequestFailure`, or with `SessionEnded` when the rider who
 * sent one has signed out before the response.
 */
export const http = {
  request: <Data>(request: HttpRequest) => send<Data>(request),
  get: <Data>(url: string, options?: RequestOptions) => send<Data>({ ...options, url }),
  post: <Data>(url: string, data?: object, options?: RequestOptions) =>
    send<Data>({ ...options, url, data, method: 'POST' }),
  put: <Data>(url: string, data?: object, options?: RequestOptions) =>
    send<Data>({ ...options, url, data, method: 'PUT' }),
  delete: <Data>(url: string, options?: RequestOptions) => send<Data>({ ...options, url, method: 'DELETE' }),
};

/** A failed request, without the passwords, tokens and keys that were sent with it. */
export class RequestFailure extends Error {
  override name = 'RequestFailure';

  constructor(
    message: string,
    /** As `redactedPath` reduces it. */
    readonly path: string,
    /** Why there is no response, such as "ERR_NETWORK"; "ERR_CANCELED" when the caller aborted the request. */
    readonly code?: string,
    readonly response?: FailedResponse,
  ) {
    super(message);
  }
}

/** The code of a request that was refused even with a refreshed access token: refreshing it again would not help. */
export const NOT_ALLOWED = 'ERR_NOT_ALLOWED';

/** The response header with a message for the rider. */
export const USER_MESSAGE_HEADER = 'x-user-error-message';

interface FailedResponse extends HttpResponse<unknown> {
  /** By their names in lower case. */
  readonly headers: Readonly<Record<string, string>>;
}

/** Sends a request, and once more with a refreshed access token if the server refuses the first one. */
async function send<Data>(request: HttpRequest): Promise<HttpResponse<Data>> {
  const { url, data, isAnonymous } = request;
  const requester = isAnonymous ? '' : getSessionRiderId();
  const headers = new Headers({ accept: 'application/json, text/plain, */*', ...request.headers });
  if (data) headers.set('content-type', 'application/json');

  let response = await sendOnce(request, headers, requester);
  let isRefreshed = false;
  if (response.status === 401 && isOwnServer(url) && !isAnonymous) {
    const token = await refreshAccessToken(headers.get(TOKEN_HEADER) ?? '');
    assertSameRider(requester);
    if (token) {
      headers.set(TOKEN_HEADER, token);
      response = await sendOnce(request, headers, requester);
      isRefreshed = true;
    }
  }
  return readResponse(response, redactedPath(url), isRefreshed) as HttpResponse<Data>;
}

/** Resolves with a response of any status. */
async function sendOnce(
  request: HttpRequest,
  headers: Headers,
  requester: string,
): Promise<TransportResponse> {
  const { url, method = 'GET', isAnonymous } = request;
  try {
    const pause = currentReadPause();
    // Awaited only while reads are paused, so that all other requests are sent in the order in which they were made.
    if (pause && method === 'GET' && isOwnServer(url)) await pause;
    const token = !isAnonymous && connectedSession()?.getAccessToken();
    if (token && isOwnServer(url) && !headers.has(TOKEN_HEADER)) headers.set(TOKEN_HEADER, token);
    const language = getAcceptLanguage();
    if (language) headers.set('accept-language', language);
    crashReports.addBreadcrumb({ category: 'request', message: `${method} ${redactedPath(url)}` });
    return await trackRequest(transmit(request, headers));
  } catch (error) {
    throw asRequestFailure(error, redactedPath(url));
  } finally {
    assertSameRider(requester);
  }
}

/** The statuses of a gateway that reaches no server, for example while that restarts. */
const GATEWAY_ERRORS: readonly number[] = [502, 503, 504];

/** Sends the request, and reports whether Brumo's server can be reached. */
async function transmit(request: HttpRequest, headers: Headers): Promise<TransportResponse> {
  const { url, method = 'GET', params, data, timeout = API_TIMEOUT_MS, signal, keepalive } = request;
  const body = data && JSON.stringify(data);
  const perform = () =>
    transport.send({ url: withQuery(url, params), method, headers, body, timeout, signal, keepalive });
  try {
    const response = await (method === 'GET' ? retryRead(perform) : perform());
    if (isOwnServer(url) && isFromElsewhere(request, response))
      throw new PlatformFailure(NO_CONNECTION, 'Network Error');
    if (isOwnServer(url)) reachability.report(!GATEWAY_ERRORS.includes(response.status));
    return response;
  } catch (error) {
    const isCanceled = error instanceof PlatformFailure && error.code === CANCELED;
    if (isOwnServer(url) && !isCanceled) reachability.report(false);
    throw error;
  }
}

/**
 * Whether a captive portal, such as a hotel's network sign-in, has responded in place of Brumo's server: by a redirect
 * to its own host, or with a page where a record was requested. The type "text/html" alone says nothing, since many
 * servers also send empty responses and their errors with it.
 */
function isFromElsewhere(
  { url, method = 'GET', isAnonymous }: HttpRequest,
  response: TransportResponse,
): boolean {
  if (response.url && hostOf(response.url) !== hostOf(url)) return true;
  const isRecordRequested = method === 'GET' || isAnonymous === true;
  return isRecordRequested && isSuccess(response) && /^\s*</.test(response.text);
}

const hostOf = (url: string) => /^https?:\/\/([^/:?#]+)/i.exec(url)?.[1]?.toLowerCase();

const isSuccess = ({ status }: TransportResponse) => status >= 200 && status < 300;

/**
 * Whatever the server responds to the refresh, it has not judged the request: that can be sent again later, if need be
 * after the next sign-in.
 */
async function refreshAccessToken(refused: string): Promise<string | null | undefined> {
  try {
    return await connectedSession()?.refreshAccessToken(refused);
  } catch (error) {
    // The request fails with its own 401.
    if (isRefreshRefused(error)) return null;
    const failure = asRequestFailure(error, '');
    throw failure.response ? new RequestFailure('Network Error', '', NO_CONNECTION) : failure;
  }
}

/** Whether the server itself has ended the session, as opposed to being busy or out of order. */
export function isRefreshRefused(error: unknown): boolean {
  const status = statusOf(error);
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
}

/** The status of a failed request, or 0 without a response. */
export const statusOf = (error: unknown): number =>
  error instanceof RequestFailure ? (error.response?.status ?? 0) : 0;

function asRequestFailure(error: unknown, path: string): RequestFailure {
  if (error instanceof RequestFailure) return error;
  const message = error instanceof Error ? error.message : String(error);
  return new RequestFailure(message, path, error instanceof PlatformFailure ? error.code : undefined);
}

function readResponse(
  response: TransportResponse,
  path: string,
  isRefreshed: boolean,
): HttpResponse<unknown> {
  const { status, headers, text } = response;
  const data = parse(text);
  if (isSuccess(response)) {
    // `parse` has returned the text itself: the JSON is incomplete.
    if (data === text && /^\s*[[{]/.test(text))
      throw new RequestFailure('Network Error', path, NO_CONNECTION);
    return { status, data };
  }
  throw new RequestFailure(`Request failed with status code ${status}`, path, codeOf(status, isRefreshed), {
    status,
    headers: Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, decodeHeader(value)])),
    data,
  });
}

function codeOf(status: number, isRefreshed: boolean): string {
  if (status === 401 && isRefreshed) return NOT_ALLOWED;
  return status < 500 ? 'ERR_BAD_REQUEST' : 'ERR_BAD_RESPONSE';
}

/** A text that is not JSON is returned as it is. */
function parse(text: string): unknown {
  try {
    return parseWithOwnWrites(text);
  } catch {
    return text;
  }
}

const TOKEN_HEADER = 'x-access-token';

/** Whether a request goes to Brumo's own server. No other may see the access token. */
const isOwnServer = (url: string) =>
  [v1ApiUrl, v2ApiUrl, firebaseApiUrl].some((base) => url === base || url.startsWith(`${base}/`));

/** Header values may arrive as Latin-1, although the server writes UTF-8. */
function decodeHeader(value: string): string {
  try {
    const inHex = (byte: string) => `%${byte.charCodeAt(0).toString(16)}`;
    return decodeURIComponent(value.replace(/[%\u0080-\u00ff]/g, inHex));
  } catch {
    // The value is not UTF-8, or was decoded already.
    return value;
  }
}
