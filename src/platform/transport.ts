import { CANCELED, NO_CONNECTION, PlatformFailure, TIMED_OUT } from './failure';

export interface TransportRequest {
  readonly method: string;
  readonly url: string;
  readonly headers: Headers;
  readonly body?: string;
  /** In milliseconds, until the complete answer has arrived. */
  readonly timeout: number;
  readonly signal?: AbortSignal;
  /** Whether browsers complete the request although the page closes. See `keepalive.ts`. */
  readonly keepalive?: boolean;
}

/** How late a timeout is reported at most. */
const LONGEST_DELAY_MS = 5_000;

/** An answer of any status. */
export interface TransportResponse {
  readonly status: number;
  /** Keys are in lower case. */
  readonly headers: Readonly<Record<string, string>>;
  readonly text: string;
}

/** Sends one HTTP request. Rejects with a `PlatformFailure` when there is no answer. */
export const transport = {
  /**
   * Uses XMLHttpRequest: on phones, `fetch` never settles when the connection breaks in the middle of an
   * answer.
   */
  send: ({ method, url, headers, body, timeout, signal }: TransportRequest) =>
    new Promise<TransportResponse>((resolve, reject) => {
      const fail = (code: string, message: string) => reject(new PlatformFailure(code, message));
      const cancel = () => fail(CANCELED, 'canceled');
      if (signal?.aborted) return cancel();

      const beganAt = Date.now();
      const request = new XMLHttpRequest();
      const abort = () => request.abort();
      signal?.addEventListener('abort', abort);
      request.onloadend = () => signal?.removeEventListener('abort', abort);
      request.onabort = cancel;
      const elapsed = () => Date.now() - beganAt;
      const breakOff = () => fail(NO_CONNECTION, 'Network Error');
      // A phone that goes to sleep breaks off all requests, and says so when it wakes up: that is no timeout.
      const timeOut = () =>
        elapsed() > timeout + LONGEST_DELAY_MS
          ? breakOff()
          : fail(TIMED_OUT, `timeout of ${timeout}ms exceeded`);
      request.ontimeout = timeOut;
      // Android reports a timeout as an ordinary error.
      request.onerror = () => (elapsed() < timeout ? breakOff() : timeOut());
      request.onload = () => {
        const { status, responseText: text } = request;
        resolve({ status, headers: readHeaders(request.getAllResponseHeaders()), text });
      };

      request.open(method, url);
      request.timeout = timeout;
      // Browsers send no cookies to another address either. To look for some, Android starts its web view, which would
      // delay the first request.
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
