/*
 * Matches a rider's address book or Facebook login against the existing accounts and lists the
 * riders found. Both commands store their matches through saveMatches as one-way rows from the
 * rider to the other account, with the type of the source. The two requests read these rows back
 * through matchesOf, which also decides who may be shown.
 */
import { ActionTypes } from '../../src/model/commands';
import { ContactType, IDP } from '../../src/model/community';
import { ChannelMessageTypes } from '../../src/model/notifications';
import { asList, asRecord, asText } from '../core/data';
import type { Feature, RiderRequest } from '../core/feature';
import { Refusal } from '../core/http';
import { type Page, showPage } from '../core/paging';
import type { Services } from '../core/services';
import { relationId } from '../core/tables';
import { notifyDevices } from './notifyDevices';
import { type RiderSummary, summaryOf } from './summaries';
import { canSee } from './visibleRiders';

/** Finds riders among a rider's contacts. Only matches are stored, never the address book. */
export const contacts: Feature = {
  requests: {
    'GET api/v2/users/contacts/device': (request) => matches(request, ContactType.Device),
    'GET api/v2/users/contacts/facebook': (request) => matches(request, ContactType.Facebook),
  },
  commands: {
    // The data is the address book itself.
    [ActionTypes.SAVE_DEVICE_CONTACTS]: (book, { rider, services }) => {
      const addresses = new Set(Object.values(book).flatMap(addressesOf));
      saveMatches(services, rider, ContactType.Device, ({ email }) => addresses.has(email.toLowerCase()));
      // Sent after the matches are stored, so a phone that reacts by asking for the list finds
      // them.
      notifyDevices(services, rider, ChannelMessageTypes.CONTACT_INGESTION_SUCCESS, {
        type: ContactType.Device,
      });
    },

    // In these services, all riders with Facebook are friends.
    [ActionTypes.SAVE_FACEBOOK_FRIENDS]: ({ token }, { rider, services }) => {
      if (!services.tokens.read('facebook', asText(asRecord(token).accessToken)))
        throw new Refusal(422, 'invalid_facebook_token', ({ facebookLogin }) => facebookLogin.dataError);
      saveMatches(services, rider, ContactType.Facebook, ({ idp }) => idp === IDP.FACEBOOK);
      return {
        data: matchesOf(services, rider, ContactType.Facebook).map(({ sink }) => summaryOf(services, sink)),
      };
    },
  },
};

/**
 * Empty addresses are dropped; otherwise a contact without one would match an account whose email
 * is empty.
 */
const addressesOf = (contact: unknown): string[] =>
  asList(asRecord(contact).emailAddresses)
    .map((address) => asText(asRecord(address).email).toLowerCase())
    .filter(Boolean);

function saveMatches(
  { tables, now }: Services,
  source: string,
  type: ContactType,
  isMatch: (account: { readonly email: string; readonly idp: IDP }) => boolean,
): void {
  // Only adds rows: a contact who has left the address book stays matched. The type is part of the
  // key, so the same pair may exist once for each source, and a repeated import replaces the row
  // with a new createdAt.
  for (const [sink, account] of tables.accounts.entries())
    if (sink !== source && isMatch(account))
      tables.acquaintances.put(`${type}:${relationId(source, sink)}`, {
        source,
        sink,
        type,
        createdAt: now(),
      });
}

/**
 * Visibility is checked on reading rather than on saving, so a match can disappear from the list
 * and return while its row stays.
 */
const matchesOf = (services: Services, rider: string, type: ContactType) =>
  services.tables.acquaintances.filter(
    (acquaintance) =>
      acquaintance.source === rider &&
      acquaintance.type === type &&
      canSee(services, rider, acquaintance.sink),
  );

function matches({ rider, query, services }: RiderRequest, type: ContactType): Page<RiderSummary> {
  return showPage(query, matchesOf(services, rider, type), {
    time: ({ createdAt }) => createdAt,
    show: ({ sink }) => summaryOf(services, sink),
  });
}
