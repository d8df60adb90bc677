/*
 * Puts the Firebase services together and directs incoming traffic to them. `openFirebase` starts
 * with authentication, whose `riderOf` the databases and functions use to recognise a caller.
 * Requests then arrive by three ways: `handle` for plain HTTP, `handleFirestore` for the separate
 * Firestore port, and `upgrade` for WebSockets. `handle` and `upgrade` return `false` for what
 * isn't theirs, so that the caller can try something else.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Data } from '../core/feature';
import { Refusal, readJson, send, urlOf } from '../core/http';
import type { Database, Documents, Pushes } from '../core/services';
import type { State } from '../core/state';
import type { Tokens } from '../core/tokens';
import { databaseRules, documentRules, type Rules } from './accessRules';
import { Analytics } from './analytics';
import { openAuthentication } from './authentication';
import { openFirestore } from './firestore';
import { openFunctions } from './functions';
import { openMessaging } from './messaging';
import { openRealtimeDatabase } from './realtimeDatabase';
import { openRemoteConfig } from './remoteConfig';

interface FirebaseOptions {
  readonly state: State;
  readonly tokens: Tokens;
  readonly projectId: string;
  readonly now: () => number;
  /** Whether the rider's account still exists. */
  readonly isRider: (id: string) => boolean;
  readonly callFunction: (name: string, data: Data, rider: string) => unknown;
  /** Whether a rider may read this path of the Realtime Database, in addition to their own data. */
  readonly canRead: (rider: string, path: string) => boolean;
}

export interface Firebase {
  readonly database: Database;
  readonly documents: Documents;
  readonly pushes: Pushes;
  readonly remoteConfig: ReturnType<typeof openRemoteConfig>;
  readonly analytics: Analytics;
  /** Handles a request to a Firebase service; `false` if it is for something else. */
  handle(request: IncomingMessage, response: ServerResponse, url: URL): Promise<boolean>;
  /** Handles requests to Firestore, which has its own port. */
  handleFirestore(request: IncomingMessage, response: ServerResponse): Promise<void>;
  /** Accepts WebSockets of the Realtime Database and of push messages; `false` if it is for something else. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean;
  close(): void;
}

/** The Firebase services that Brumo uses, speaking the protocols of Firebase's SDK. */
export function openFirebase(options: FirebaseOptions): Firebase {
  const { state, projectId, now, callFunction, canRead } = options;
  const authentication = openAuthentication(options);
  const { riderOf } = authentication;
  // Extends the fixed rules by `canRead`, but for signed-in riders and reading alone; whether a
  // write is allowed stays with `databaseRules`.
  const rules: Rules = (rider, access, path) =>
    databaseRules(rider, access, path) || (rider !== null && access === 'read' && canRead(rider, path));
  const { database, connect } = openRealtimeDatabase({ state, rules, riderOf, now });
  const { documents, channels } = openFirestore({ state, rules: documentRules, riderOf, projectId, now });
  // Takes the database opened above, so it can't move before it.
  const messaging = openMessaging(database);
  const remoteConfig = openRemoteConfig(state);
  const analytics = new Analytics();
  const handleFunction = openFunctions({ riderOf, callFunction });
  // Without a server of its own, it doesn't listen on a port; connections are handed to it in
  // `upgrade`.
  const sockets = new WebSocketServer({ noServer: true });

  async function handle(request: IncomingMessage, response: ServerResponse, url: URL): Promise<boolean> {
    const { pathname } = url;
    // The path starts with a slash, so the first element is empty, and the third, the region, is
    // skipped: "/project/region/updateShortShareUrl" gives "project" and "updateShortShareUrl".
    const [, first, , name] = pathname.split('/');
    // An SDK that is set up for an emulator puts the name of the real host at the start of the
    // path, which is why host names appear here and below.
    if (first === 'identitytoolkit.googleapis.com' || first === 'securetoken.googleapis.com') {
      await authentication.handle(request, response, url);
    } else if (first === projectId && name) {
      await handleFunction(request, response, name);
    } else if (pathname === '/firebaseremoteconfig.googleapis.com/values') {
      send(response, remoteConfig.values());
    } else if (pathname === '/google-analytics.com/events') {
      analytics.add(await readJson(request));
      send(response, undefined);
    } else {
      // Nothing has been read or answered at this point, so the caller is free to handle the
      // request.
      return false;
    }
    return true;
  }

  async function handleFirestore(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const url = urlOf(request);
    // The pattern covers the whole path, so other Firestore methods get a 404. `openFirestore`
    // relies on this when it takes every channel that isn't for writing as one for listening.
    if (!/^\/google\.firestore\.v1\.Firestore\/(Listen|Write)\/channel$/.test(url.pathname))
      throw new Refusal(404, 'not_found');
    await channels.handle(request, response, url);
  }

  return {
    database,
    documents,
    pushes: messaging.pushes,
    remoteConfig,
    analytics,
    handle,
    handleFirestore,

    upgrade(request, socket, head) {
      const { pathname, searchParams } = urlOf(request);
      // Completes the handshake and then passes the open page on, so that both kinds of sockets
      // get the same error handling.
      const accept = (use: (page: WebSocket) => void) =>
        sockets.handleUpgrade(request, socket, head, (page) => {
          // Node throws an "error" event that has no listener, so one broken connection could
          // otherwise end the whole process.
          page.on('error', () => page.terminate());
          use(page);
        });
      const pushToken = searchParams.get('token');
      // The page also gets the host name under which it reached the server, or an empty text if
      // the header is missing.
      if (pathname === '/.ws') accept((page) => connect(page, request.headers.host ?? ''));
      else if (pathname === '/push' && pushToken) accept((page) => messaging.connect(page, pushToken));
      else return false;
      return true;
    },

    close() {
      // Closing the WebSocket server stops new connections but doesn't end those already open, so
      // they are cut off first.
      for (const page of sockets.clients) page.terminate();
      sockets.close();
      channels.close();
    },
  };
}
