export interface DedupedRequest extends RequestInit {
  readonly method: string;
  readonly url: string;
}

/**
 * Makes a `fetch` that sends a request only once while several ask for it at the same time; what counts is its method
 * and address. Each of them gets an answer of its own to read, or the same failure.
 */
export function dedupe(): (request: DedupedRequest) => Promise<Response> {
  const inFlight = new Map<string, Promise<Response>>();
  return async ({ url, ...options }) => {
    const key = `${options.method}@${url}`;
    let answer = inFlight.get(key);
    if (!answer) {
      answer = send(url, options).finally(() => inFlight.delete(key));
      inFlight.set(key, answer);
    }
    return (await answer).clone();
  };
}

async function send(url: string, options: RequestInit): Promise<Response> {
  const response = await fetch(url, options);
  if (!response.ok) throw new Error('Failed to fetch in new token');
  return response;
}
