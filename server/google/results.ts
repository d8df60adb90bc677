/*
 * Converts the towns, addresses and places of the demonstration world into the format of Google's
 * services, and finds them again by id. The three describing functions share the helpers for
 * components and geometry, so their results have the same structure. A place has no address of its
 * own: it borrows that of a house nearby, or else falls back to its town.
 */
import type { PlaceResult } from '../../src/model/records/location';
import { type Address, findAddress, nearestAddress } from '../world/addresses';
import { distanceKm, type Point } from '../world/geometry';
import { type Place, type PlaceKind, places } from '../world/places';
import { nearestTown, type Town, towns } from '../world/towns';

/** A place as the Geocoding and Places services describe it. */
export interface GoogleResult extends PlaceResult {
  /**
   * The id of the town, address or place in the demonstration world. `findResult` takes it back
   * unchanged.
   */
  readonly place_id: string;
  readonly name: string;
  /**
   * Autocomplete treats results with the same text here as duplicates.
   */
  readonly formatted_address: string;
  readonly address_components: readonly AddressComponent[];
  readonly geometry: {
    readonly location: LatLng;
    readonly viewport: { readonly northeast: LatLng; readonly southwest: LatLng };
  };
  readonly types: readonly string[];
}

/**
 * The two names differ only for the province and the country.
 */
interface AddressComponent {
  readonly long_name: string;
  readonly short_name: string;
  readonly types: readonly string[];
}

interface LatLng {
  readonly lat: number;
  readonly lng: number;
}

/**
 * Also part of the text against which searches are rated, so a change here affects what they find.
 */
export const REGION = 'Solvena';
export const COUNTRY = { long_name: 'Italy', short_name: 'IT' };

/** A place gets the address of a house within this distance. */
const NEAR_KM = 0.1;

/**
 * The record needs an entry for every `PlaceKind`, so a new kind does not compile without one.
 * `describePlace` appends the two general types.
 */
const PLACE_TYPES: Readonly<Record<PlaceKind, readonly string[]>> = {
  pass: ['natural_feature'],
  viewpoint: ['tourist_attraction'],
  café: ['cafe', 'food'],
  restaurant: ['restaurant', 'food'],
  workshop: ['car_repair'],
  fuel: ['gas_station'],
  campsite: ['campground', 'lodging'],
  lodging: ['lodging'],
  ferry: ['transit_station'],
  'riding school': ['school'],
  castle: ['tourist_attraction'],
  beach: ['natural_feature'],
};

export function describeTown(town: Town): GoogleResult {
  return {
    place_id: town.id,
    name: town.name,
    formatted_address: `${town.name}, ${REGION}, ${COUNTRY.long_name}`,
    address_components: townComponents(town),
    geometry: geometryAround(town, 0.025),
    types: ['locality', 'political'],
    vicinity: town.name,
  };
}

/**
 * The number comes first among the components, followed by the street, the town with its regions,
 * and the postal code.
 */
export function describeAddress(address: Address): GoogleResult {
  const { id, street, number, town } = address;
  const name = `${street} ${number}`;
  return {
    place_id: id,
    name,
    formatted_address: `${name}, ${postalTown(town)}`,
    address_components: [
      component(String(number), 'street_number'),
      component(street, 'route'),
      ...townComponents(town),
      component(town.postalCode, 'postal_code'),
    ],
    geometry: geometryAround(address, 0.001),
    types: ['street_address'],
    vicinity: `${name}, ${town.name}`,
  };
}

export function describePlace(place: Place): GoogleResult {
  const house = nearestAddress(place);
  // A house 60 m away lends the place its address, components and vicinity. At 150 m the place
  // gets only the town's, without street, number or postal code component.
  const address = distanceKm(house, place) < NEAR_KM ? describeAddress(house) : undefined;
  const town = nearestTown(place);
  return {
    place_id: place.id,
    name: place.name,
    formatted_address: address?.formatted_address ?? postalTown(town),
    address_components: address?.address_components ?? townComponents(town),
    geometry: geometryAround(place, 0.001),
    types: [...PLACE_TYPES[place.kind], 'point_of_interest', 'establishment'],
    vicinity: address?.vicinity ?? town.name,
  };
}

/**
 * Returns `undefined` for an unknown id, which the details service reports as NOT_FOUND.
 */
export function findResult(placeId: string): GoogleResult | undefined {
  const town = towns.find(({ id }) => id === placeId);
  if (town) return describeTown(town);
  const place = places.find(({ id }) => id === placeId);
  if (place) return describePlace(place);
  const address = findAddress(placeId);
  return address && describeAddress(address);
}

const postalTown = ({ postalCode, name, province }: Town) =>
  `${postalCode} ${name} ${province.code}, ${COUNTRY.long_name}`;

/**
 * From the town outwards to the country. The town's name stands under two types, so a reader of
 * either finds it.
 */
const townComponents = ({ name, province }: Town): AddressComponent[] => [
  component(name, 'locality', 'political'),
  component(name, 'administrative_area_level_3', 'political'),
  {
    long_name: `Province of ${province.name}`,
    short_name: province.code,
    types: ['administrative_area_level_2', 'political'],
  },
  component(REGION, 'administrative_area_level_1', 'political'),
  { ...COUNTRY, types: ['country', 'political'] },
];

const component = (name: string, ...types: string[]): AddressComponent => ({
  long_name: name,
  short_name: name,
  types,
});

/**
 * `reach` is in degrees and applies to both axes. Around 43, 14 with a reach of 0.025, the corners
 * are 43.025, 14.025 and 42.975, 13.975.
 */
function geometryAround({ latitude, longitude }: Point, reach: number): GoogleResult['geometry'] {
  const corner = (side: 1 | -1): LatLng => ({ lat: latitude + side * reach, lng: longitude + side * reach });
  return {
    location: { lat: latitude, lng: longitude },
    viewport: { northeast: corner(1), southwest: corner(-1) },
  };
}
