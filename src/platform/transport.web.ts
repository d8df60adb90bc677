import { CANCELED, NO_CONNECTION, PlatformFailure, TIMED_OUT } from './failure';
import type * as Phones from './transport';

export const transport: typeof Phones.transport = {
  async send({ url, timeout, signal, ...request }) {
    const ending = new AbortController();
    const timer = setTimeout(
      () => ending.abort(new PlatformFailure(TIMED_OUT, `timeout of ${timeout}ms exceeded`)),
      timeout,
    );
    const cancel = () => ending.abort(new PlatformFailure(CANCELED, 'canceled'));
    signal?.addEventListener('abort', cancel);
    if (signal?.aborted) cancel();
    try {
      const response = await fetch(url, { ...request, signal: ending.signal });
      const headers = Object.fromEntries(response.headers);
      return { status: response.status, headers, text: await response.text() };
    } catch {
      throw ending.signal.reason ?? new PlatformFailure(NO_CONNECTION, 'Network Error');
    } finally {
      clearTimeout(timer);
      signal?.removeEventListener('abort', cancel);
    }
  },
};
