/*
 * Turns the raw fields of a profile update into one partial profile record. `readChanges` walks
 * the `editable` table, calls the reader of each field that was sent and merges what the readers
 * return. A reader gives back a cleaned value or throws a `Refusal`, so a single refused field
 * stops the whole update. Storing the result is left to the caller.
 */
import { DomainObjects } from '../../src/model/entities';
import { textLimits } from '../../src/model/textLimits';
import { asList, asNumber, asRecord, asText } from '../core/data';
import type { Data } from '../core/feature';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import type { StoredProfile } from '../core/tables';
import { fillIn } from '../core/texts';
import { readLocation } from './readLocation';
import { ridingStyles } from './ridingStyles';
import { asSkill } from './skills';
import { coverOf, readGallery } from './storedGalleries';

interface Editor {
  readonly services: Services;
  readonly rider: string;
}

const USERNAME_LENGTHS = { min: 4, max: 40 };
const MAX_YEARS = 999;

/** The fields that the server sets, or that have requests of their own. */
type OtherFields =
  | '_id'
  | 'createdAt'
  | 'avatarUrl'
  | 'accountTypes'
  | 'isAdmin'
  | 'isBeta'
  | 'isSupport'
  | 'lastSeen'
  | 'viewedTutorial'
  | 'TOSAgreements'
  | 'marketingAgreements'
  | 'appVersionMeta'
  | 'adminSettings';

/**
 * `editable` needs a key for each name in this type, so a new `StoredProfile` field fails to
 * compile until it gets a reader or joins `OtherFields`.
 */
type EditableField = Exclude<keyof StoredProfile, OtherFields> | 'ridingStylesObj';
type Read = (value: unknown, editor: Editor) => Partial<StoredProfile>;

/** The profile fields that riders may change, with the function that reads each. */
const editable: Readonly<Record<EditableField, Read>> = {
  username: (value, { services, rider }) => {
    const username = asText(value);
    // This form serves only for checking: ' Ada ' becomes 'ada', which has 3 characters and is
    // refused, while the text as typed is what gets returned.
    const name = username.trim().toLowerCase();
    const { min, max } = USERNAME_LENGTHS;
    if (name.length < min || name.length > max)
      throw new Refusal(422, 'invalid_username', ({ refusals }) =>
        fillIn(refusals.usernameLength, { min, max }),
      );
    const { profiles } = services.tables;
    // Stored names keep their case and outer spaces, so they are normalised here too. Skipping the
    // rider's own record lets them resend their name or change only its case.
    if (profiles.find((other) => other._id !== rider && other.username.trim().toLowerCase() === name))
      throw new Refusal(409, 'username_taken', ({ refusals }) => refusals.usernameTaken);
    return { username };
  },

  bio: (value) => {
    if (asText(value).length > textLimits.bio)
      throw new Refusal(422, 'long_bio', ({ refusals }) =>
        fillIn(refusals.longBio, { max: textLimits.bio + 1 }),
      );
    return { bio: asText(value) };
  },

  // A falsy value such as null replaces the place with an empty object.
  location: (value) => ({ location: readLocation(value) ?? {} }),

  yearsRiding: (value) => {
    const years = asNumber(value);
    // Rounds down, then clamps: 7.9 becomes 7, -3 becomes 0 and 1200 becomes 999. Input that gives
    // no number is stored as null.
    return {
      yearsRiding: years === undefined ? null : Math.min(MAX_YEARS, Math.max(0, Math.floor(years))),
    };
  },

  ridingStyles: readRidingStyles,
  /** The name of this field when a whole profile is sent. */
  ridingStylesObj: readRidingStyles,

  ridingSkills: (value, { rider }) => ({
    ridingSkills: asList(value).flatMap((chosen) => asSkill(chosen, rider) ?? []),
  }),

  facebookId: (value) => ({ facebookId: asText(value) }),

  mediaGallery: (value, { rider, services: { tables } }) => {
    const profile = tables.profiles.get(rider);
    const mediaGallery = readGallery(value, DomainObjects.Profile, rider, profile?.mediaGallery);
    // A new gallery also sets the profile picture, which stays as it was when the gallery yields
    // no cover.
    return { mediaGallery, avatarUrl: coverOf(mediaGallery, profile?.avatarUrl) ?? profile?.avatarUrl };
  },

  // Allowed are a photo from the rider's garage, the current banner, or none.
  bannerImage: (value, { rider, services: { tables } }) => {
    const garage = tables.products.filter(({ turs }) => turs.owner === rider);
    const photos = garage.flatMap(({ product }) => product.mediaGallery?.media ?? []).map(({ url }) => url);
    // The current banner is listed so that resending it works even after its photo has left the
    // garage. Falsy values skip the check and clear the banner.
    if (value && ![...photos, tables.profiles.get(rider)?.bannerImage].includes(asText(value)))
      throw new Refusal(422, 'invalid_banner');
    return { bannerImage: asText(value) || undefined };
  },
};

/** Reads a rider's changes. Fields that riders can't change are ignored. */
export function readChanges(services: Services, rider: string, data: Data): Partial<StoredProfile> {
  // Only undefined counts as not sent; null reaches the reader.
  const changes = Object.entries(editable).map(([field, read]) =>
    data[field] === undefined ? {} : read(data[field], { services, rider }),
  );
  // Later readers win, so `ridingStylesObj` overrides `ridingStyles` when both are sent.
  return Object.assign({}, ...changes);
}

/** Takes ids or whole records, and drops styles that are no longer offered. */
function readRidingStyles(value: unknown): Partial<StoredProfile> {
  const ids = asList(value).map((style) => asRecord(style)._id ?? style);
  // Returns the entry from the offered list, not the sent record, so other properties that a
  // client adds are not stored.
  return { ridingStyles: ids.flatMap((id) => ridingStyles.find(({ _id }) => _id === id) ?? []) };
}
