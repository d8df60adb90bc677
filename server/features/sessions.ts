import { createHash, randomBytes } from 'node:crypto';
import type { SignInResult } from '../../src/model/records';
import { asRecord, asText } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { checkPassword } from '../core/passwords';
import type { Services } from '../core/services';
import { ownProfile } from './visibleProfiles';

const ACCESS_SECONDS = 3_600;
const REFRESH_MS = 180 * 86_400_000;
/** A newer refresh token is not rotated, or each return to the application would add another one. */
const REPLACED_AFTER_MS = 86_400_000;
/**
 * How long a rotated refresh token stays valid: the response with the new token may have been lost, or a second tab may
 * still hold the old one after a long time.
 */
const OVERLAP_MS = 30 * 86_400_000;

const MAX_FAILURES = 10;
const FAILURES_MS = 60_000;

export const sessions: Feature = {
  open: {
    'POST api/v1/session/login': ({ body, services }) => {
      const { email, password, deviceId } = asRecord(body);
      const rider = checkCredentials(services, asText(email), asText(password));
      // No message: the application has a translated one.
      if (!rider) throw new Refusal(401, 'wrong_credentials');
      return startSession(services, rider, asText(deviceId));
    },

    'POST api/v1/session/token': ({ body, services: { tables, state, now }, services }) => {
      const { refresh_token, deviceId } = asRecord(body);
      const [rider = ''] = asText(refresh_token).split('.');
      const tokens = tables.refreshTokens.get(rider) ?? [];
      const used = tokens.find(({ digest }) => digest === digestOf(asText(refresh_token)));
      if (!used || used.goodUntil <= now() || used.deviceId !== asText(deviceId))
        throw new Refusal(401, 'invalid_refresh_token');
      if (used.goodUntil > now() + REFRESH_MS - REPLACED_AFTER_MS)
        return sessionOf(services, rider, used.deviceId, asText(refresh_token));
      const replaced = { ...used, goodUntil: Math.min(used.goodUntil, now() + OVERLAP_MS) };
      return state.transaction(() => {
        tables.refreshTokens.put(
          rider,
          tokens.map((token) => (token === used ? replaced : token)),
        );
        return startSession(services, rider, used.deviceId);
      });
    },
  },
};

/** Signs a rider in on a device. */
export function startSession(services: Services, rider: string, deviceId: string): SignInResult {
  const { tables, now } = services;
  const refreshToken = `${rider}.${randomBytes(32).toString('base64url')}`;
  tables.refreshTokens.put(rider, [
    ...(tables.refreshTokens.get(rider) ?? []).filter(({ goodUntil }) => goodUntil > now()),
    { digest: digestOf(refreshToken), deviceId, goodUntil: now() + REFRESH_MS },
  ]);
  return sessionOf(services, rider, deviceId, refreshToken);
}

function sessionOf(services: Services, rider: string, deviceId: string, refreshToken: string): SignInResult {
  const { tables, tokens, now } = services;
  const account = tables.accounts.get(rider);
  if (!account) throw new Refusal(401, 'unauthorized');
  const { email, idp } = account;
  return {
    accessToken: tokens.make('access', rider, ACCESS_SECONDS, { device: deviceId }),
    refreshToken,
    expiresAt: Math.floor(now() / 1000) + ACCESS_SECONDS,
    firebaseToken: tokens.make('custom', rider, ACCESS_SECONDS),
    user: { _id: rider, email, idp, profile: rider },
    profile: ownProfile(services, rider),
    idp,
    email,
  };
}

/** Signs a rider out on all other devices. Their access tokens stay valid for up to an hour. */
export function endOtherSessions({ tables }: Services, rider: string, device: string): void {
  const tokens = tables.refreshTokens.get(rider) ?? [];
  tables.refreshTokens.put(
    rider,
    tokens.filter(({ deviceId }) => deviceId === device),
  );
}

/** Failed sign-ins. Kept in memory only, because a refused command rolls its changes back. */
const failures = new WeakMap<Services, readonly { readonly email: string; readonly at: number }[]>();

/**
 * Checks e-mail address and password, and returns the rider. After too many failures within a minute the address is
 * blocked for a while, against brute force.
 */
export function checkCredentials(services: Services, email: string, password: string): string | null {
  const recent = (failures.get(services) ?? []).filter(({ at }) => at > services.now() - FAILURES_MS);
  if (recent.filter((failure) => isSameEmail(failure.email, email)).length >= MAX_FAILURES)
    throw new Refusal(429, 'too_many_attempts', ({ refusals }) => refusals.tooManyAttempts);

  const rider = findRider(services, email);
  const stored = rider && services.tables.accounts.get(rider)?.password;
  if (stored && checkPassword(password, stored)) return rider;
  failures.set(services, [...recent, { email, at: services.now() }]);
  return null;
}

/** Finds a rider by e-mail address. Accounts of other providers may have none. */
export function findRider({ tables }: Services, email: string): string | null {
  if (email === '') return null;
  for (const [rider, account] of tables.accounts.entries())
    if (isSameEmail(account.email, email)) return rider;
  return null;
}

const isSameEmail = (a: string, b: string) => a.trim().toLowerCase() === b.trim().toLowerCase();

const digestOf = (token: string) => createHash('sha256').update(token).digest('base64url');
