/*
 * Sends a request with `fetch` and turns each failure into a `PlatformFailure`. The timeout and
 * the caller's signal both abort one controller, whose reason says which came first.
 */
import { CANCELED, NO_CONNECTION, PlatformFailure, TIMED_OUT } from './failure';
import type * as Phones from './transport';

export const transport: typeof Phones.transport = {
  async send({ url, timeout, signal, ...request }) {
    const controller = new AbortController();
    const timer = setTimeout(
      () => controller.abort(new PlatformFailure(TIMED_OUT, `timeout of ${timeout}ms exceeded`)),
      timeout,
    );
    const cancel = () => controller.abort(new PlatformFailure(CANCELED, 'canceled'));
    signal?.addEventListener('abort', cancel);
    // A signal that was aborted earlier fires no more events.
    if (signal?.aborted) cancel();
    try {
      const response = await fetch(url, { ...request, signal: controller.signal });
      const headers = Object.fromEntries(response.headers);
      return { url: response.url, status: response.status, headers, text: await response.text() };
    } catch {
      // Without a reason nobody aborted, so `fetch` itself failed.
      throw controller.signal.reason ?? new PlatformFailure(NO_CONNECTION, 'Network Error');
    } finally {
      // Only now, since reading the body counts towards the timeout too.
      clearTimeout(timer);
      signal?.removeEventListener('abort', cancel);
    }
  },
};
