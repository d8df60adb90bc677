/*
 * Fills one rider's garage with product records. fillGarage creates the bikes first, because
 * modifications are attached to the id of the first bike, then the modifications, and last the
 * gear and wishes. Each product goes through the local add function, which sets defaults and
 * ownership, and gets its pictures from drawnGallery.
 */
import { DomainObjects, GarageLocations } from '../../src/model/entities';
import type { MediaGallery, Product, ProductType } from '../../src/model/records';
import type { Services } from '../core/services';
import { Random } from '../pictures/random';
import { type Album, albums } from './content/albums';
import { commonGear, mods, ownGear, productDrawings } from './content/gear';
import { type RiderDraft, type RiderKey, riders } from './content/riders';
import { idOf, riderId } from './ids';
import { splitName } from './motorcycles';
import { drawnGallery } from './pictures';

/** Fills a rider's garage: bikes, modifications, gear and wishes. */
export function fillGarage(
  { tables, origin }: Services,
  rider: RiderKey,
  createdAt: number,
  random: Random,
): void {
  const owner = riderId(rider);
  const place = riders[rider].town;
  // The product is spread last, so its own location replaces the default INVENTORY; this is how
  // wishes reach the wish list. Without a bike id the parent is the rider, who is the owner in
  // either case.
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
    const { make, model, kind } = splitName(name);
    // Seeded with the bike's id, so a bike without an album gets the same random one each time and
    // takes no draw from the shared generator.
    const { paint, photos } = albums[rider]?.[index] ?? randomAlbum(new Random(clientId));
    // Kinds and captions are matched by position, so a photo without a caption needs an empty
    // string to keep the two lists equally long.
    const mediaGallery = drawnGallery(origin, {
      kinds: photos.map(([view]) => view),
      captions: photos.map(([, caption = '']) => caption),
      subject: `${kind}-${paint}`,
      name: clientId,
      place,
      createdAt,
    });
    add(DomainObjects.Bike, { clientId, make, model, year: `${year}`, nickname, description, mediaGallery });
    return clientId;
  });

  /** A gallery with one photo of the product, if it can be drawn. */
  const photoOf = (name: string): MediaGallery => {
    // The first pattern that matches the name wins, so the order of productDrawings matters.
    // Without a match, the gallery is asked for no pictures.
    const [, subject] = productDrawings.find(([words]) => words.test(name)) ?? [];
    return drawnGallery(origin, {
      kinds: subject ? ['gear'] : [],
      subject,
      name: idOf('photo', `${rider}-${name}`),
      place,
      createdAt,
    });
  };
  for (const [type, name, description] of mods[rider] ?? []) {
    const clientId = idOf('mod', `${rider}-${name}`);
    const mod = { clientId, name, description, type, modType: type, mediaGallery: photoOf(name) };
    // For a rider without bikes, bikes[0] is undefined and the modification belongs directly to
    // the rider.
    add(DomainObjects.Mod, mod, bikes[0]);
  }
  const addGear = (name: string, description: string, location: GarageLocations) => {
    // The id comes from rider and name but not from the location, so a name must not appear in
    // both the gear and the wishes of one rider.
    const clientId = idOf('gear', `${rider}-${name}`);
    add(DomainObjects.Gear, { clientId, name, description, location, mediaGallery: photoOf(name) });
  };
  // Riders with no gear list get each common item with a chance of 0.2. The default is evaluated
  // only when the list is missing, so giving a rider a list of their own shifts the later draws
  // from random.
  const { gear = commonGear.filter(() => random.chance(0.2)), wishes = [] } = ownGear[rider] ?? {};
  for (const [name, description] of gear) addGear(name, description, GarageLocations.INVENTORY);
  for (const [name, description] of wishes) addGear(name, description, GarageLocations.WISHLIST);
}

/** An album for riders who have none of their own. */
const randomAlbum = (random: Random): Album => ({
  paint: random.whole(0, 9),
  photos: random.pick([
    [['bike']],
    [['bike'], ['detail']],
    [['bike'], ['workshop']],
    [['bike'], ['detail'], ['road']],
  ] as const),
});
