import { AgreementOptions } from '../../src/model/commands';
import { AccountTypeKeys, IDP } from '../../src/model/community';
import { DomainObjects, GarageLocations } from '../../src/model/entities';
import type { Product, ProductType } from '../../src/model/records';
import { hashPassword } from '../core/passwords';
import type { Services } from '../core/services';
import { relationId } from '../core/tables';
import { knownToAll } from '../features/consumables';
import { newProfile } from '../features/riders';
import { ridingStyles } from '../features/ridingStyles';
import { defaultSettings } from '../features/settings';
import type { Random } from '../pictures/random';
import { DAY, HOUR } from './clock';
import { commonGear, mods, ownGear } from './content/gear';
import { type RiderDraft, type RiderKey, riders } from './content/riders';
import { faceOf } from './faces';
import { idOf, riderId } from './ids';
import { locationOf } from './locations';
import { clubKeys, membersOf } from './makeClubs';
import { splitName } from './motorcycles';
import { drawnGallery, pictureUrl } from './pictures';
import { seedOf } from './scenery';

const PASSWORD = 'brumbrum';

/** The riders as whom one can sign in to look round. */
export const demonstrationRiders: readonly {
  readonly rider: RiderKey;
  readonly email: string;
  readonly password: string;
}[] = [
  { rider: 'lena', email: 'lena@brumo.example', password: PASSWORD },
  { rider: 'tomas', email: 'tomas@brumo.example', password: PASSWORD },
];

export const riderKeys = Object.keys(riders) as RiderKey[];

export function makeRiders(services: Services, today: number, random: Random): void {
  const { tables } = services;
  // They share a password, since each hash takes its time.
  const password = hashPassword(PASSWORD);
  for (const rider of riderKeys) {
    const draft: RiderDraft = riders[rider];
    const _id = riderId(rider);
    const createdAt = today - draft.joined * DAY;
    const isAdmin = draft.badge === AccountTypeKeys.ADMIN;
    const agreed = {
      agreement: AgreementOptions.EXPLICIT,
      version: 1,
      date: new Date(createdAt).toISOString(),
    };
    const account = demonstrationRiders.find((demonstration) => demonstration.rider === rider);
    tables.accounts.put(_id, {
      email: account?.email ?? `${rider}@riders.example`,
      // Without a password nobody can sign in.
      ...(account && { password }),
      idp: IDP.BRUMO,
    });
    tables.settings.put(_id, defaultSettings);
    tables.seenConsumables.put(_id, knownToAll);
    tables.profiles.put(_id, {
      ...newProfile(_id, createdAt),
      username: draft.name,
      avatarUrl: pictureUrl(services.origin, ...faceOf(rider)),
      bio: draft.bio,
      location: locationOf(draft.town),
      bannerImage: pictureUrl(
        services.origin,
        'landscape',
        seedOf('landscape', `home-${rider}`, draft.town, createdAt),
      ),
      accountTypes: draft.badge ? [draft.badge] : [],
      ridingStyles: ridingStyles.filter(({ _id: style }) => draft.styles.includes(style)),
      ridingSkills: (draft.skills ?? []).map((label) => ({ objectID: label, label, userGenerated: 0 })),
      lastSeen: today - Math.round(random.between(0.1, 60) * HOUR),
      isAdmin,
      viewedTutorial: true,
      TOSAgreements: agreed,
      marketingAgreements: { ...agreed, agreement: AgreementOptions.NONE },
    });
    fillGarage(services, rider, createdAt, random);
  }
}

function fillGarage({ tables, origin }: Services, rider: RiderKey, createdAt: number, random: Random): void {
  const owner = riderId(rider);
  const add = (type: ProductType, product: Product, bike?: string) =>
    tables.products.put(product.clientId, {
      type,
      product: { createdAt, isDeleted: false, location: GarageLocations.INVENTORY, ...product },
      turs: {
        parent: bike ?? owner,
        whichParent: bike ? DomainObjects.Bike : DomainObjects.Profile,
        owner,
        whichOwner: DomainObjects.Profile,
      },
    });

  const bikes = (riders[rider] as RiderDraft).bikes.map(([name, year, nickname, description], index) => {
    const clientId = idOf('bike', `${rider}-${index}`);
    const mediaGallery = drawnGallery(origin, {
      // The drawings show motorcycles, and no scooters.
      kinds: name.startsWith('Pellaro') ? ['road'] : ['bike'],
      name: clientId,
      place: riders[rider].town,
      createdAt,
    });
    add(DomainObjects.Bike, {
      clientId,
      ...splitName(name),
      year: `${year}`,
      nickname,
      description,
      mediaGallery,
    });
    return clientId;
  });
  for (const [type, name, description] of mods[rider] ?? []) {
    const clientId = idOf('mod', `${rider}-${name}`);
    add(
      DomainObjects.Mod,
      { clientId, name, description, type, modType: type, mediaGallery: { media: [] } },
      bikes[0],
    );
  }
  const addGear = (name: string, description: string, location: GarageLocations) => {
    const clientId = idOf('gear', `${rider}-${name}`);
    add(DomainObjects.Gear, { clientId, name, description, location, mediaGallery: { media: [] } });
  };
  const { gear = commonGear.filter(() => random.chance(0.2)), wishes = [] } = ownGear[rider] ?? {};
  for (const [name, description] of gear) addGear(name, description, GarageLocations.INVENTORY);
  for (const [name, description] of wishes) addGear(name, description, GarageLocations.WISHLIST);
}

/** Riders follow whom they know from their clubs, and a few others. */
export function makeFollows({ tables }: Services, today: number, random: Random): void {
  const groups = clubKeys.map(membersOf);
  for (const source of riderKeys) {
    for (const sink of riderKeys) {
      if (source === sink) continue;
      const shared = groups.filter((group) => group.has(source) && group.has(sink)).length;
      if (!random.chance(Math.min(0.9, 0.06 + shared * 0.35))) continue;
      const known = Math.min(riders[source].joined, riders[sink].joined);
      const [from, to] = [riderId(source), riderId(sink)];
      const createdAt = today - Math.round(random.between(0.01, 1) * known * DAY);
      tables.follows.put(relationId(from, to), { source: from, sink: to, createdAt });
    }
  }
}
