import { CANCELED, NO_CONNECTION, PlatformFailure, TIMED_OUT } from './failure';

export interface TransportRequest {
  readonly method: string;
  readonly url: string;
  readonly headers: Headers;
  readonly body?: string;
  /** In milliseconds, until the complete response has arrived. */
  readonly timeout: number;
  readonly signal?: AbortSignal;
  /** Whether browsers complete the request although the page closes. See `keepalive.ts`. */
  readonly keepalive?: boolean;
}

/** How late a timeout is reported at most. */
const MAX_REPORT_DELAY_MS = 5_000;

/** A response of any status. */
export interface TransportResponse {
  /** The address that has responded, after redirects, if the system tells. */
  readonly url?: string;
  readonly status: number;
  /** Keys are in lower case. */
  readonly headers: Readonly<Record<string, string>>;
  readonly text: string;
}

/** Sends one HTTP request. Rejects with a `PlatformFailure` when there is no response. */
export const transport = {
  /**
   * Uses XMLHttpRequest: on phones, `fetch` never settles when the connection breaks in the middle of a
   * response.
   */
  send: ({ method, url, headers, body, timeout, signal }: TransportRequest) =>
    new Promise<TransportResponse>((resolve, reject) => {
      const fail = (code: string, message: string) => reject(new PlatformFailure(code, message));
      const cancel = () => fail(CANCELED, 'canceled');
      if (signal?.aborted) return cancel();

      const startedAt = Date.now();
      const request = new XMLHttpRequest();
      const abort = () => request.abort();
      signal?.addEventListener('abort', abort);
      request.onloadend = () => signal?.removeEventListener('abort', abort);
      request.onabort = cancel;
      const elapsed = () => Date.now() - startedAt;
      const failDisconnected = () => fail(NO_CONNECTION, 'Network Error');
      // A phone that goes to sleep ends all requests, and reports it only when it wakes up: that is no timeout.
      const failTimedOut = () =>
        elapsed() > timeout + MAX_REPORT_DELAY_MS
          ? failDisconnected()
          : fail(TIMED_OUT, `timeout of ${timeout}ms exceeded`);
      request.ontimeout = failTimedOut;
      // Android reports a timeout as an ordinary error.
      request.onerror = () => (elapsed() < timeout ? failDisconnected() : failTimedOut());
      request.onload = () => {
        const { responseURL, status, responseText: text } = request;
        resolve({ url: responseURL, status, headers: readHeaders(request.getAllResponseHeaders()), text });
      };

      request.open(method, url);
      request.timeout = timeout;
      // Browsers send no cookies to another address either. Android would start its web view to look for some, which
      // delays the first request.
      request.withCredentials = false;
      headers.forEach((value, name) => {
        request.setRequestHeader(name, value);
      });
      request.send(body);
    }),
};

/** Parses lines such as "content-type: text/html". */
const readHeaders = (lines: string): TransportResponse['headers'] =>
  Object.fromEntries([...lines.matchAll(/^(.+?): *(.*?)\r?$/gm)].map(([, name, value]) => [name, value]));
