/*
 * Answers the sign-in requests of the Firebase SDK and tells other code to whom an id token
 * belongs. `handle` passes a request to `handleAction`, which chooses between a token refresh and
 * the account actions. Signing in, changing the email and refreshing all end in `tokensFor`, which
 * makes a new pair of tokens from the data of the old one. Refusals thrown on the way become JSON
 * errors in `handle`.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { asRecord, asText } from '../core/data';
import { HttpResponse, Refusal, readBody, readJson, send } from '../core/http';
import type { Claims, Tokens } from '../core/tokens';

interface Options {
  readonly tokens: Tokens;
  readonly projectId: string;
  readonly now: () => number;
  /**
   * Asked only on a refresh; `riderOf` and the account actions go by the token alone.
   */
  readonly isRider: (id: string) => boolean;
}

/** The user data in the tokens, under the names of their claims. */
interface User {
  readonly sub: string;
  /** When the user signed in, in seconds since 1970. */
  readonly auth_time?: unknown;
  readonly email?: unknown;
}

const ID_TOKEN_SECONDS = 3_600;
const REFRESH_TOKEN_SECONDS = 10 * 365 * 86_400;

/**
 * Firebase Authentication: exchanges a custom token for an id token, which the other services accept. It is
 * stateless, since the tokens contain all user data.
 */
export function openAuthentication({ tokens, projectId, now, isRider }: Options) {
  function tokensFor({ sub, auth_time, email }: User) {
    // Goes into both tokens. The refresh token needs it too, as later id tokens are made from
    // nothing else.
    const user = { auth_time, email };
    const claims = {
      ...user,
      iss: `https://securetoken.google.com/${projectId}`,
      aud: projectId,
      user_id: sub,
      firebase: { identities: {}, sign_in_provider: 'custom' },
    };
    return {
      idToken: tokens.make('id', sub, ID_TOKEN_SECONDS, claims),
      refreshToken: tokens.make('refresh', sub, REFRESH_TOKEN_SECONDS, user),
      expiresIn: String(ID_TOKEN_SECONDS),
    };
  }

  function readIdToken(token: unknown): Claims {
    const claims = tokens.read('id', asText(token));
    if (!claims) throw new Refusal(400, 'INVALID_ID_TOKEN');
    return claims;
  }

  const actions: Readonly<Record<string, (data: Readonly<Record<string, unknown>>) => unknown>> = {
    signInWithCustomToken({ token }) {
      const claims = tokens.read('custom', asText(token));
      if (!claims) throw new Refusal(400, 'INVALID_CUSTOM_TOKEN');
      // `now` counts milliseconds, the claim whole seconds: 5,999 becomes 5.
      return tokensFor({ sub: claims.sub, auth_time: Math.floor(now() / 1000) });
    },

    lookup({ idToken }) {
      const { sub, email, auth_time } = readIdToken(idToken);
      // Has to be a string: with a number the SDK forgets the user at the next start.
      const signedInAt = String(Number(auth_time) * 1000);
      const user = {
        localId: sub,
        email,
        createdAt: signedInAt,
        lastLoginAt: signedInAt,
        providerUserInfo: [],
      };
      return { users: [user] };
    },

    update({ idToken, email }) {
      const claims = readIdToken(idToken);
      if (!asText(email).includes('@')) throw new Refusal(400, 'INVALID_EMAIL');
      // `email` has to follow the spread claims to replace the old address. The new tokens carry
      // the change; those issued earlier keep the old address.
      return { localId: claims.sub, email, ...tokensFor({ ...claims, email }) };
    },
  };

  function refresh(body: string) {
    const claims = tokens.read('refresh', new URLSearchParams(body).get('refresh_token'));
    // The refresh token lasts about ten years, so the rider is checked again each time: an id that
    // is no longer a rider's gets no new tokens.
    if (!claims || !isRider(claims.sub)) throw new Refusal(400, 'INVALID_REFRESH_TOKEN');
    const { idToken, refreshToken, expiresIn } = tokensFor(claims);
    return { access_token: idToken, refresh_token: refreshToken, expires_in: expiresIn };
  }

  async function handleAction(request: IncomingMessage, { pathname }: URL): Promise<unknown> {
    if (pathname === '/securetoken.googleapis.com/v1/token') return refresh(String(await readBody(request)));
    // A path ending in `accounts:lookup` becomes `lookup`. A path without this prefix stays whole,
    // matches no action and is refused below.
    const action = pathname.replace('/identitytoolkit.googleapis.com/v1/accounts:', '');
    // `hasOwn` keeps inherited names such as `toString` from passing as actions.
    const handler = Object.hasOwn(actions, action) ? actions[action] : undefined;
    if (!handler) throw new Refusal(400, 'OPERATION_NOT_ALLOWED');
    return handler(asRecord(await readJson(request)));
  }

  return {
    /** The rider to whom an id token belongs. */
    riderOf: (idToken: unknown): string | null => tokens.read('id', asText(idToken))?.sub ?? null,

    async handle(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
      try {
        send(response, await handleAction(request, url));
      } catch (error) {
        // Other errors go on to the caller and aren't presented as a refusal.
        if (!(error instanceof Refusal)) throw error;
        const body = { error: { code: error.status, message: error.error } };
        send(
          response,
          new HttpResponse(error.status, JSON.stringify(body), { 'Content-Type': 'application/json' }),
        );
      }
    },
  };
}
