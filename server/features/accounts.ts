/*
 * Handles sign-up, password reset requests, password changes and account deletion. Sign-up checks
 * the form, then `createAccount` writes account, profile and settings under one new id, and a
 * session is started for it in the same transaction. `createAccount` is exported and leaves
 * checking the address and password to its caller. Changing or deleting applies to the signed-in
 * rider, not to an id from the request.
 */
import { randomBytes } from 'node:crypto';
import { ActionTypes } from '../../src/model/commands';
import { IDP } from '../../src/model/community';
import { Themes } from '../../src/model/entities';
import { asRecord, asText } from '../core/data';
import type { Data, Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { hashPassword } from '../core/passwords';
import type { Services } from '../core/services';
import type { Account } from '../core/tables';
import { fillIn } from '../core/texts';
import { asAgreement } from './agreements';
import { removeRider } from './removeRider';
import { checkCredentials, endOtherSessions, findRider, startSession } from './sessions';
import { defaultSettings } from './settings';
import { newProfile } from './visibleProfiles';

const MIN_PASSWORD_LENGTH = 6;

export const accounts: Feature = {
  open: {
    'POST api/v1/users': ({ body, services }) => {
      const form = asRecord(body);
      const email = asText(form.email).trim();
      // Unlike the address, the password is not trimmed: spaces at its ends belong to it and count
      // towards its length.
      const password = asText(form.password);
      if (!isEmail(email) || password.length < MIN_PASSWORD_LENGTH)
        throw new Refusal(422, 'incomplete', ({ createAccount }) => createAccount.dataError);
      // Only the hash goes into the account; the plain password is never stored.
      const account = { email, password: hashPassword(password), idp: IDP.BRUMO };
      return services.state.transaction(() => {
        const rider = createAccount(services, account, form);
        return startSession(services, rider, asText(form.deviceId));
      });
    },

    // The response is the same whether or not there is such an account.
    'PUT api/v1/users/requestPasswordReset': ({ body, texts }) => {
      const email = asText(asRecord(body).email).trim();
      if (!isEmail(email))
        throw new Refusal(422, 'invalid_email', ({ requestPasswordReset }) => requestPasswordReset.dataError);
      return { message: fillIn(texts.requestPasswordReset.success, { email }) };
    },
  },
  requests: {
    'DELETE api/v1/accounts': ({ rider, services }) =>
      services.state.transaction(() => removeRider(services, rider)),
  },
  commands: {
    [ActionTypes.UPDATE_PASSWORD]: ({ password, newPassword }, { rider, device, services }) => {
      const { accounts: all } = services.tables;
      // The credentials must lead to this very rider, so an open session alone is not enough to
      // change the password. This comes before the length check: a wrong old password gets 403
      // even if the new one is too short.
      if (checkCredentials(services, all.get(rider)?.email ?? '', asText(password)) !== rider)
        throw new Refusal(403, 'wrong_password', ({ refusals }) => refusals.wrongPassword);
      if (asText(newPassword).length < MIN_PASSWORD_LENGTH)
        throw new Refusal(422, 'short_password', ({ refusals }) =>
          fillIn(refusals.shortPassword, { min: MIN_PASSWORD_LENGTH }),
        );
      // `update` replaces only the hash; the address and `idp` stay.
      all.update(rider, { password: hashPassword(asText(newPassword)) });
      // The current device is passed along so that it stays signed in.
      endOtherSessions(services, rider, device);
    },
  },
};

/** Creates an account and a profile from a sign-up form, and returns the profile's id. */
export function createAccount(services: Services, account: Account, form: Data): string {
  const { tables, now } = services;
  // Checked before the first `put`, so a taken address leaves no partial records behind.
  if (findRider(services, account.email))
    throw new Refusal(409, 'account_exists', (texts) => texts.createAccount.conflictError);
  // Firebase uses this id as a key, in which punctuation is not allowed.
  const rider = randomBytes(12).toString('hex');
  const { termsOfServiceAgreement, marketingAgreements, colorMode } = form;
  tables.accounts.put(rider, account);
  tables.profiles.put(rider, {
    ...newProfile(rider, now()),
    TOSAgreements: asAgreement(termsOfServiceAgreement),
    marketingAgreements: asAgreement(marketingAgreements),
  });
  // Only the exact dark value selects the dark theme; a missing or unknown `colorMode` gives the
  // light one.
  tables.settings.put(rider, {
    ...defaultSettings,
    theme: colorMode === Themes.dark ? Themes.dark : Themes.light,
  });
  return rider;
}

const isEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);
