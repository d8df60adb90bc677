/**
 * Called after each failure, with the number of retries so far. Resolves when it is time for the next retry, or throws
 * the error if there should be none.
 */
type RetryPolicy = (error: unknown, retries: number) => Promise<void>;

/**
 * The loop behind all retries. A new feature rarely calls it, but takes what fits its work:
 *
 * - `createAction` for a command and `http.get` for a read, which both retry by themselves
 * - `retryBriefly` for another request, behind a button
 * - `retryUntilResponse` for one in the background, such as an upload
 * - `retry` in addition to one of these two, for a request that may fail on the server by chance
 * - `retrySaga` for a request of a saga
 * - `lazyLoad` for a part of the code that is loaded on first use
 * - `keyValueStore` and `secureStore` for the device's storage, which retry their reads by themselves
 */
export async function withRetries<Result>(work: () => Promise<Result>, policy: RetryPolicy): Promise<Result> {
  for (let retries = 0; ; retries += 1) {
    try {
      return await work();
    } catch (error) {
      await policy(error, retries);
    }
  }
}
