import type { IncomingMessage, ServerResponse } from 'node:http';
import { asRecord, asText } from '../core/data';
import { Refusal, Reply, readBody, readJson, send } from '../core/http';
import type { State } from '../core/state';
import { Table } from '../core/table';
import type { Tokens } from '../core/tokens';

interface Options {
  readonly state: State;
  readonly tokens: Tokens;
  readonly projectId: string;
  readonly now: () => number;
}

interface User {
  readonly email?: string;
  /** Milliseconds since 1970. */
  readonly createdAt: number;
  readonly lastLoginAt: number;
}

const ID_TOKEN_SECONDS = 3_600;
const REFRESH_TOKEN_SECONDS = 10 * 365 * 86_400;

/** Firebase Authentication: who signs in with a custom token is known to the other services by an id token. */
export function openAuthentication({ state, tokens, projectId, now }: Options) {
  const users = state.add('firebaseUsers', (note) => new Table<User>(note));

  const seconds = () => Math.floor(now() / 1000);

  function tokensFor(rider: string, signedInAt: number) {
    const claims = {
      iss: `https://securetoken.google.com/${projectId}`,
      aud: projectId,
      user_id: rider,
      auth_time: signedInAt,
      email: users.get(rider)?.email,
      firebase: { identities: {}, sign_in_provider: 'custom' },
    };
    return {
      idToken: tokens.make('id', rider, ID_TOKEN_SECONDS, claims),
      refreshToken: tokens.make('refresh', rider, REFRESH_TOKEN_SECONDS, { auth_time: signedInAt }),
      expiresIn: String(ID_TOKEN_SECONDS),
    };
  }

  function find(idToken: unknown): readonly [rider: string, user: User] {
    const rider = tokens.read('id', asText(idToken))?.sub;
    if (rider === undefined) throw new Refusal(400, 'INVALID_ID_TOKEN');
    const user = users.get(rider);
    if (!user) throw new Refusal(400, 'USER_NOT_FOUND');
    return [rider, user];
  }

  const actions: Readonly<Record<string, (data: Readonly<Record<string, unknown>>) => unknown>> = {
    signInWithCustomToken({ token }) {
      const rider = tokens.read('custom', asText(token))?.sub;
      if (rider === undefined) throw new Refusal(400, 'INVALID_CUSTOM_TOKEN');
      const known = users.get(rider);
      users.put(rider, { createdAt: now(), ...known, lastLoginAt: now() });
      return { ...tokensFor(rider, seconds()), isNewUser: !known };
    },

    lookup({ idToken }) {
      const [rider, { email, createdAt, lastLoginAt }] = find(idToken);
      const user = {
        localId: rider,
        email,
        customAuth: true,
        // As texts: with numbers the SDK forgets the user at the next start.
        createdAt: String(createdAt),
        lastLoginAt: String(lastLoginAt),
        providerUserInfo: [],
      };
      return { users: [user] };
    },

    update({ idToken, email }) {
      const [rider, user] = find(idToken);
      const address = asText(email).trim().toLowerCase();
      if (!address.includes('@')) throw new Refusal(400, 'INVALID_EMAIL');
      for (const [other, { email: taken }] of users.entries()) {
        if (taken === address && other !== rider) throw new Refusal(400, 'EMAIL_EXISTS');
      }
      users.put(rider, { ...user, email: address });
      return { localId: rider, email: address, ...tokensFor(rider, seconds()) };
    },
  };

  function refresh(body: string) {
    const claims = tokens.read('refresh', new URLSearchParams(body).get('refresh_token'));
    if (!claims) throw new Refusal(400, 'INVALID_REFRESH_TOKEN');
    if (!users.has(claims.sub)) throw new Refusal(400, 'USER_NOT_FOUND');
    const { idToken, refreshToken, expiresIn } = tokensFor(claims.sub, Number(claims.auth_time));
    return { access_token: idToken, refresh_token: refreshToken, expires_in: expiresIn, user_id: claims.sub };
  }

  async function answer(request: IncomingMessage, { pathname }: URL): Promise<unknown> {
    if (pathname === '/securetoken.googleapis.com/v1/token') return refresh(String(await readBody(request)));
    const action = pathname.replace('/identitytoolkit.googleapis.com/v1/accounts:', '');
    const act = Object.hasOwn(actions, action) ? actions[action] : undefined;
    if (!act) throw new Refusal(400, 'OPERATION_NOT_ALLOWED');
    return act(asRecord(await readJson(request)));
  }

  return {
    /** The rider that an id token speaks for. */
    riderOf: (idToken: unknown): string | null => tokens.read('id', asText(idToken))?.sub ?? null,

    async handle(request: IncomingMessage, response: ServerResponse, address: URL): Promise<void> {
      try {
        send(response, await answer(request, address));
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        const body = { error: { code: error.status, message: error.error } };
        send(response, new Reply(error.status, JSON.stringify(body), { 'Content-Type': 'application/json' }));
      }
    },
  };
}
