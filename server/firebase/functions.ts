/*
 * Answers calls of Cloud Functions over HTTP. The handler finds the rider by the id token, unpacks
 * the data, runs `callFunction` and wraps its result. Failures at any of these steps end in one
 * `catch`, which turns them into the error format that the SDK expects.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { asRecord } from '../core/data';
import type { Data } from '../core/feature';
import { HttpResponse, messageOf, Refusal, readJson, send } from '../core/http';

interface Options {
  readonly riderOf: (idToken: unknown) => string | null;
  readonly callFunction: (name: string, data: Data, rider: string) => unknown;
}

/** Cloud functions report errors by name instead of HTTP status. */
const STATUS: Readonly<Record<number, string>> = {
  400: 'INVALID_ARGUMENT',
  401: 'UNAUTHENTICATED',
  403: 'PERMISSION_DENIED',
  404: 'NOT_FOUND',
  409: 'ALREADY_EXISTS',
  429: 'RESOURCE_EXHAUSTED',
  503: 'UNAVAILABLE',
};

/** Callable Cloud Functions: "POST /<project>/<region>/<name>" with `{data}`, which gets `{result}`. */
export function openFunctions({ riderOf, callFunction }: Options) {
  return async (request: IncomingMessage, response: ServerResponse, name: string): Promise<void> => {
    try {
      const rider = riderOf(request.headers.authorization?.replace(/^Bearer /, ''));
      // Checked before the body is read, so `callFunction` can rely on having a rider.
      if (rider === null) throw new Refusal(401, 'unauthorized');
      const { data } = asRecord(await readJson(request));
      // `undefined` would vanish from the JSON, and the SDK takes an answer without `result` for
      // an error. The `await` keeps a rejected call inside this `try`.
      send(response, { result: (await callFunction(name, asRecord(data), rider)) ?? null });
    } catch (error) {
      // An unexpected error reaches the caller only as "internal_error"; its details go to the
      // log.
      const refusal = error instanceof Refusal ? error : new Refusal(500, 'internal_error');
      if (refusal !== error) console.error(error);
      const { status, error: message } = refusal;
      const userMessage = messageOf(refusal, request);
      // The SDK derives its error code from this name: 403 gives PERMISSION_DENIED, which the page
      // sees as "functions/permission-denied". A status that isn't in the table, such as 500,
      // becomes INTERNAL.
      const body = { error: { status: STATUS[status] ?? 'INTERNAL', message, details: { userMessage } } };
      send(response, new HttpResponse(status, JSON.stringify(body), { 'Content-Type': 'application/json' }));
    }
  };
}
