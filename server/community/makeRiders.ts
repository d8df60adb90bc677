/*
 * Creates the riders' accounts, settings, profiles and garages, and separately the follows between
 * them. makeRiders goes through riderKeys and writes each rider's records under the same id, then
 * calls fillGarage with the shared generator. makeFollows works from the drafts of riders and
 * clubs alone, so it needs neither profiles nor clubs to be stored. Its generators are its own,
 * one for each ordered pair of riders.
 */
import { AgreementOptions } from '../../src/model/commands';
import { AccountTypeKeys, IDP } from '../../src/model/community';
import type { MediaGallery } from '../../src/model/records';
import { hashPassword } from '../core/passwords';
import type { Services } from '../core/services';
import { putRelation } from '../core/tables';
import { seenByEverybody } from '../features/consumables';
import { ridingStyles } from '../features/ridingStyles';
import { defaultSettings } from '../features/settings';
import { newProfile } from '../features/visibleProfiles';
import { Random } from '../pictures/random';
import { DAY, HOUR } from './clock';
import { snapshots } from './content/albums';
import { type RiderDraft, type RiderKey, riders } from './content/riders';
import { faceOf } from './faces';
import { idOf, riderId } from './ids';
import { locationOf } from './locations';
import { clubKeys, membersOf } from './makeClubs';
import { fillGarage } from './makeGarages';
import { drawnGallery, drawnItem, pictureUrl } from './pictures';
import { seedOf } from './scenery';

const PASSWORD = 'brumbrum';

/** The demonstration accounts. */
export const demonstrationRiders: readonly {
  readonly rider: RiderKey;
  readonly email: string;
  readonly password: string;
}[] = [
  { rider: 'lena', email: 'lena@brumo.example', password: PASSWORD },
  { rider: 'tomas', email: 'tomas@brumo.example', password: PASSWORD },
];

/**
 * The order of these keys matters: it sets the sequence of random draws and decides which riders
 * signed up with Facebook.
 */
export const riderKeys = Object.keys(riders) as RiderKey[];

export function makeRiders(services: Services, today: number, random: Random): void {
  const { tables } = services;
  // Hashed once for all accounts: each hash takes some time.
  const password = hashPassword(PASSWORD);
  for (const rider of riderKeys) {
    const draft: RiderDraft = riders[rider];
    const _id = riderId(rider);
    // joined is a number of days before today, so a larger value means an older account.
    const createdAt = today - draft.joined * DAY;
    const isAdmin = draft.badge === AccountTypeKeys.ADMIN;
    const agreed = {
      agreement: AgreementOptions.EXPLICIT,
      version: 1,
      date: new Date(createdAt).toISOString(),
    };
    // Found for the demonstration riders only. The result decides on the address, the password and
    // the identity provider below.
    const account = demonstrationRiders.find((demonstration) => demonstration.rider === rider);
    // The riders at positions 0, 6, 12 and so on count as Facebook sign-ups, unless they are
    // demonstration accounts, which stay with BRUMO.
    tables.accounts.put(_id, {
      email: account?.email ?? `${rider}@riders.example`,
      // All other riders have no password, so nobody can sign in as them.
      ...(account && { password }),
      // Some have signed up with Facebook, so that riders find Facebook friends.
      idp: !account && riderKeys.indexOf(rider) % 6 === 0 ? IDP.FACEBOOK : IDP.BRUMO,
    });
    tables.settings.put(_id, defaultSettings);
    tables.seenConsumables.put(_id, seenByEverybody);
    // These skills are stored twice: in the table of custom skills and in the profile's
    // ridingSkills. The id comes from the label alone, so riders who use the same label share it.
    const ownSkills = (draft.ownSkills ?? []).map((label) => ({
      objectID: idOf('skill', label),
      label,
      userGenerated: 1 as const,
      createdBy: _id,
    }));
    for (const skill of ownSkills) tables.customSkills.put(skill.objectID, skill);
    // newProfile supplies the defaults and has to come first, since the fields after it replace
    // them.
    tables.profiles.put(_id, {
      ...newProfile(_id, createdAt),
      username: draft.name,
      avatarUrl: pictureUrl(services.origin, ...faceOf(rider)),
      mediaGallery: photosOf(services.origin, rider, createdAt),
      bio: draft.bio,
      location: locationOf(draft.town),
      bannerImage: pictureUrl(
        services.origin,
        'landscape',
        seedOf('landscape', `home-${rider}`, draft.town, createdAt),
      ),
      accountTypes: draft.badge ? [draft.badge] : [],
      ridingStyles: ridingStyles.filter(({ _id: style }) => draft.styles.includes(style)),
      ridingSkills: [
        ...(draft.skills ?? []).map((label) => ({ objectID: label, label, userGenerated: 0 as const })),
        ...ownSkills,
      ],
      yearsRiding: draft.years,
      lastSeen: today - Math.round(random.between(0.1, 60) * HOUR),
      isAdmin,
      viewedTutorial: true,
      TOSAgreements: agreed,
      marketingAgreements: { ...agreed, agreement: AgreementOptions.NONE },
    });
    // Draws from the same generator as lastSeen above, so a change to one rider's garage also
    // alters the riders that follow.
    fillGarage(services, rider, createdAt, random);
  }
}

/** The gallery of a rider's profile. */
function photosOf(origin: string, rider: RiderKey, createdAt: number): MediaGallery {
  // faceOf is also used for the avatar, so the first picture of the gallery shows the same face.
  const [kind, seed] = faceOf(rider);
  const place = riders[rider].town;
  const others = drawnGallery(origin, { kinds: snapshots[rider] ?? [], name: rider, place, createdAt });
  // The face takes place 0, so the drawn pictures each move up by one: 0 and 1 become 1 and 2.
  // Their featured flag is cleared as well.
  return {
    ...others,
    media: [
      drawnItem(origin, { kind, seed, sort: 0, createdAt }),
      ...others.media.map((item) => ({ ...item, sort: item.sort + 1, featured: false })),
    ],
  };
}

/** Riders follow members of their clubs, and a few others. */
export function makeFollows({ tables }: Services, today: number): void {
  // Built once before the loops, as sets, since each pair of riders is checked against all clubs.
  const groups = clubKeys.map(membersOf);
  for (const source of riderKeys) {
    for (const sink of riderKeys) {
      if (source === sink) continue;
      // A seed for each pair, so that adding a club doesn't change who else follows whom.
      const random = new Random(`${source} follows ${sink}`);
      const shared = groups.filter((group) => group.has(source) && group.has(sink)).length;
      // With no shared club the chance is 0.06, with one 0.41 and with two 0.76; three would give
      // 1.11 and are held at 0.9. As both directions are drawn separately, a follow needn't be
      // mutual.
      if (!random.chance(Math.min(0.9, 0.06 + shared * 0.35))) continue;
      // The shorter membership limits the time. If the two joined 100 and 40 days ago, the follow
      // lies at most 40 days back, when both already had accounts.
      const known = Math.min(riders[source].joined, riders[sink].joined);
      const [from, to] = [riderId(source), riderId(sink)];
      const createdAt = today - Math.round(random.between(0.01, 1) * known * DAY);
      putRelation(tables.follows, { source: from, sink: to, createdAt });
    }
  }
}
