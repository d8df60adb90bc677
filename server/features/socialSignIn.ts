import { createHash, randomUUID } from 'node:crypto';
import { IDP } from '../../src/model/community';
import { asRecord, asText } from '../core/data';
import type { Data, Feature } from '../core/feature';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import type { Texts } from '../core/texts';
import type { Claims } from '../core/tokens';
import { createAccount } from './accounts';
import { startSession } from './sessions';

const FACEBOOK_SECONDS = 60 * 86_400;
const APPLE_SECONDS = 600;
/** Apple's `real_user_status` for a person who is probably not a bot. */
const LIKELY_REAL = 2;

export const socialSignIn: Feature = {
  open: {
    'POST api/v2/session/login/facebook': ({ body, services }) => {
      const { token, deviceId } = asRecord(body);
      const person = readFacebookToken(services, token);
      const rider = findMember(services, IDP.FACEBOOK, person);
      // A new rider first has to accept the terms, on a screen that greets them by name.
      if (!rider) return { termsRequired: true, data: { name: person.name, email: person.email } };
      return startSession(services, rider, asText(deviceId));
    },

    'POST api/v2/session/register/facebook': ({ body, services }) => {
      const form = asRecord(body);
      return signInOrRegister(services, IDP.FACEBOOK, readFacebookToken(services, form.token), form);
    },

    'POST api/v2/session/register/apple': ({ body, services }) => {
      const form = asRecord(body);
      const person = services.tokens.read('apple', asText(form.identityToken));
      // The token contains the hash of a nonce that only the device knows: a stolen token is useless.
      if (!person || person.nonce !== hash(asText(form.nonce)))
        throw new Refusal(401, 'invalid_apple_token', signInFailed);
      return signInOrRegister(services, IDP.APPLE, person, form);
    },

    // The providers' sign-in dialogs. The browser version of the application calls these instead.
    'POST graph.facebook.com/login': ({ body, services: { tokens, now } }) => {
      const { name, email } = asRecord(body);
      return {
        accessToken: tokens.make('facebook', subjectOf(email || name), FACEBOOK_SECONDS, { name, email }),
        expirationTime: now() + FACEBOOK_SECONDS * 1000,
      };
    },
    'POST appleid.apple.com/auth/authorize': ({ body, services: { tokens } }) => {
      const { name, email, nonce = randomUUID() } = asRecord(body);
      const user = subjectOf(email || name);
      const [givenName, ...rest] = asText(name).split(' ');
      return {
        user,
        identityToken: tokens.make('apple', user, APPLE_SECONDS, { email, nonce: hash(asText(nonce)) }),
        email,
        fullName: { givenName, familyName: rest.join(' ') },
        nonce,
        realUserStatus: LIKELY_REAL,
      };
    },
  },
};

const signInFailed = ({ facebookLogin }: Texts) => facebookLogin.dataError;

function readFacebookToken({ tokens }: Services, token: unknown): Claims {
  const person = tokens.read('facebook', asText(token));
  if (!person) throw new Refusal(401, 'invalid_facebook_token', signInFailed);
  return person;
}

/** Signs in a rider whom the provider has authenticated. Creates an account if they have none. */
function signInOrRegister(services: Services, idp: IDP, person: Claims, form: Data) {
  return services.state.transaction(() => {
    const account = { email: asText(person.email), idp, subject: person.sub };
    const rider = findMember(services, idp, person) ?? createAccount(services, account, form);
    return startSession(services, rider, asText(form.deviceId));
  });
}

function findMember({ tables }: Services, idp: IDP, { sub }: Claims): string | null {
  for (const [rider, account] of tables.accounts.entries())
    if (account.idp === idp && account.subject === sub) return rider;
  return null;
}

/** The provider's id for a person: always the same for the same e-mail address. */
const subjectOf = (address: unknown) => hash(asText(address).toLowerCase()).slice(0, 24);

const hash = (text: string) => createHash('sha256').update(text).digest('hex');
