/*
 * Routes HTTP requests to their handlers and writes back the results. `createRequestHandler`
 * builds the route tables and the command map once; a request then tries the local controls, the
 * open routes and the rider routes in that order. Feature routes get their request object from
 * `readRequest`, rider routes also the identity from `authenticate`, and both run inside
 * `faults.run`. A `Refusal` is thrown to the caller, not answered here. `callFunction` is a
 * separate entry to the same list of features.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { executeCommand, readEnvelope } from './core/commands';
import type { CommandHandler, Data, Feature, OpenRequest, RiderRequest } from './core/feature';
import { Refusal, readJson, send } from './core/http';
import { type Routes, router } from './core/routes';
import type { Services } from './core/services';
import { languageOf, textsIn } from './core/texts';
import { features } from './features';
import type { Firebase } from './firebase';
import { type CommandLog, controls } from './local/controls';
import type { Faults } from './local/faults';

const ACTIONS = 'POST api/v2/actions';

/** Returns the function that handles requests to features and to `/local/…`. It returns `false` for all others. */
export function createRequestHandler(
  services: Services,
  faults: Faults,
  commands: CommandLog,
  firebase: Firebase,
) {
  const findControl = router(controls({ services, faults, commands, firebase }));
  const findOpenRoute = router(merge(features, 'open'));
  const findRiderRoute = router<(request: RiderRequest) => unknown>({
    ...merge(features, 'requests'),
    // The command is logged before it is executed, so the log also holds commands that fail.
    // `commandHandlers` is declared further down, which works because this body first runs when a
    // request arrives.
    [ACTIONS]: ({ rider, device, body }) => {
      const envelope = readEnvelope(body);
      commands.add(rider, envelope);
      return executeCommand(services, commandHandlers, { rider, device }, envelope);
    },
  });
  const commandHandlers = new Map<string, CommandHandler>(
    features.flatMap((feature) => Object.entries(feature.commands ?? {})),
  );

  return async (request: IncomingMessage, response: ServerResponse, url: URL): Promise<boolean> => {
    const { method = 'GET' } = request;
    // Controls are matched first and answered without an access token and outside `faults.run`.
    const control = findControl(method, url.pathname);
    if (control) {
      const body = (await readJson(request)) ?? {};
      send(response, control.handler(body as Data, url.searchParams));
      return true;
    }

    const openRoute = findOpenRoute(method, url.pathname);
    const riderRoute = openRoute ? null : findRiderRoute(method, url.pathname);
    const route = openRoute ?? riderRoute;
    if (!route) {
      if (url.pathname.startsWith('/api/')) throw new Refusal(404, 'not_found');
      return false;
    }
    const openRequest = await readRequest(services, request, url, route);
    // All commands share one route, so the command's type serves as the name here. That lets
    // `faults` tell one command from another.
    const name = route.name === ACTIONS ? readEnvelope(openRequest.body).type : route.name;
    // `authenticate` is called inside the callback, so its 401 arises within `faults.run` like an
    // error of the handler itself.
    const result = await faults.run(name, response, async () =>
      riderRoute
        ? riderRoute.handler({ ...openRequest, ...authenticate(services, request) })
        : openRoute?.handler(openRequest),
    );
    send(response, result);
    return true;
  };
}

/** Calls a cloud function by its name. */
export function callFunction(services: Services, name: string, data: Data, rider: string): unknown {
  // `Object.hasOwn` keeps a name such as `toString` from matching what objects inherit.
  const feature = features.find(({ functions }) => functions && Object.hasOwn(functions, name));
  if (!feature?.functions?.[name]) throw new Refusal(404, 'not_found');
  return feature.functions[name](data, { rider, services });
}

async function readRequest(
  services: Services,
  request: IncomingMessage,
  url: URL,
  route: { readonly name: string; readonly params: Readonly<Record<string, string>> },
): Promise<OpenRequest> {
  // Other bodies stay unread in `content`, because a stream can be read just once. The hosted
  // search relies on this: its client sends JSON as plain text, and its handler reads the stream
  // itself.
  const isJson = request.headers['content-type']?.startsWith('application/json') === true;
  return {
    param(part) {
      const value = route.params[part];
      if (value === undefined) throw new Error(`${route.name} has no :${part}`);
      return value;
    },
    query: url.searchParams,
    headers: request.headers,
    body: isJson ? await readJson(request) : undefined,
    content: request,
    services,
    texts: textsIn(languageOf(request.headers)),
  };
}

/** The rider and the device of the access token. Also stores the rider's language, for push messages. */
function authenticate(
  { tokens, tables }: Services,
  { headers }: IncomingMessage,
): Pick<RiderRequest, 'rider' | 'device'> {
  const claims = tokens.read('access', String(headers['x-access-token'] ?? ''));
  // A token can outlive its account, so a readable token is not enough.
  if (!claims || !tables.accounts.has(claims.sub)) throw new Refusal(401, 'unauthorized');
  const rider = claims.sub;
  const language = languageOf(headers);
  // Writes only when the language has changed, not on every request.
  if (tables.languages.get(rider)?.tag !== language) tables.languages.put(rider, { tag: language });
  return { rider, device: String(claims.device) };
}

/** Merges the routes of all features. Two features must not claim the same request. */
function merge<Kind extends 'open' | 'requests'>(
  all: readonly Feature[],
  kind: Kind,
): NonNullable<Feature[Kind]> {
  const merged: Record<string, unknown> = {};
  for (const [name, handler] of all.flatMap((feature) => Object.entries(feature[kind] ?? {}))) {
    // Thrown while `createRequestHandler` runs, so a clash shows at startup instead of one handler
    // silently replacing the other.
    if (name in merged) throw new Error(`Two features handle ${name}`);
    merged[name] = handler;
  }
  return merged as Routes<never> as NonNullable<Feature[Kind]>;
}
