import { CANCELED, NO_CONNECTION, PlatformFailure, TIMED_OUT } from './failure';

export interface TransportRequest {
  readonly method: string;
  readonly url: string;
  readonly headers: Headers;
  readonly body?: string;
  /** In milliseconds, until the whole answer is there. */
  readonly timeout: number;
  readonly signal?: AbortSignal;
  /** Whether a browser sends it to its end although the page closes. Phones give an application time for that. */
  readonly keepalive?: boolean;
}

/** An answer of any status. */
export interface TransportResponse {
  readonly status: number;
  /** By their names in lower case. */
  readonly headers: Readonly<Record<string, string>>;
  readonly text: string;
}

/** Sends one HTTP request. Where no answer comes, it rejects with a `PlatformFailure` that says why. */
export const transport = {
  /**
   * With XMLHttpRequest: of an answer that breaks off half-way, `fetch` on phones says nothing, and who waits for its text
   * waits for ever.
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
      const timeOut = () => fail(TIMED_OUT, `timeout of ${timeout}ms exceeded`);
      request.ontimeout = timeOut;
      // Android tells of a time-out as of any other error.
      request.onerror = () =>
        Date.now() - beganAt < timeout ? fail(NO_CONNECTION, 'Network Error') : timeOut();
      request.onload = () => {
        const { status, responseText: text } = request;
        resolve({ status, headers: readHeaders(request.getAllResponseHeaders()), text });
      };

      request.open(method, url);
      request.timeout = timeout;
      headers.forEach((value, name) => {
        request.setRequestHeader(name, value);
      });
      request.send(body);
    }),
};

/** One a line: "content-type: text/html". */
const readHeaders = (lines: string): TransportResponse['headers'] =>
  Object.fromEntries([...lines.matchAll(/^(.+?): *(.*?)\r?$/gm)].map(([, name, value]) => [name, value]));
