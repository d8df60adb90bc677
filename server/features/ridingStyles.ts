import type { Club, RidingStyle } from '../../src/model/records';
import type { Feature } from '../core/feature';

const catalogue = [
  ['adventure', 'Adventure', 'Long ways over tarmac and gravel'],
  ['adventure-sport', 'Adventure Sport', 'Travelling far and fast, mostly on tarmac'],
  ['adventure-touring', 'Adventure Touring', 'Weeks on the road, and on none'],
  ['atv', 'ATV', 'Four wheels where roads end'],
  ['bobber', 'Bobber', 'Everything off that a bike can do without'],
  ['cafe', 'Cafe', 'Low bars, from coffee to coffee'],
  ['chopper', 'Chopper', 'Long forks and straight roads'],
  ['cruiser', 'Cruiser', 'Feet forward and no hurry'],
  ['cruiser-touring', 'Cruiser Touring', 'Cruising with luggage'],
  ['enduro', 'Enduro', 'Timed stages across country'],
  ['flat-track', 'Flat Track', 'Sideways on dirt ovals'],
  // The application has no translation of this one.
  ['hill-climb', 'Hill Climb', 'One steep hill, as far up as it goes'],
  ['motocross', 'Motocross', 'Laps and jumps on closed dirt tracks'],
  ['naked', 'Naked/Streetfighter', 'A strong engine and no fairing'],
  ['scooter', 'Scooter', 'Through town and a little beyond'],
  ['scrambler', 'Scrambler', 'Road bikes that like a field track'],
  ['side-by-side', 'Side by Side', 'Off the road with somebody beside you'],
  ['snowbike', 'Snowbike', 'A ski in front and a track behind'],
  ['snowmobile', 'Snowmobile', 'Winter on a track'],
  ['sport-touring', 'Sport Touring', 'Mountain passes with luggage'],
  ['standard', 'Standard', 'A bike for every day'],
  ['stunt', 'Stunt Riding', 'On one wheel, where it is allowed'],
  ['super-sport', 'Super Sport', 'Racing technique on the road'],
  ['supermoto', 'Supermoto', 'Light bikes on short, tight tracks'],
  ['track', 'Track Racing', 'Against the clock on a circuit'],
  ['trail', 'Trail', 'Woods and single tracks'],
  ['trials', 'Trials', 'Over rocks without a foot down'],
  ['trike', 'Trike', 'Three wheels'],
  ['vintage', 'Vintage', 'Bikes with a history'],
] as const;

export type RidingStyleId = (typeof catalogue)[number][0];

/**
 * All riding styles, in the order in which they are offered. Their names are English in every language: profiles
 * store them, search finds riders by them, and the application uses them as keys for its translations.
 */
export const ridingStyles: readonly (RidingStyle & { readonly _id: RidingStyleId })[] = catalogue.map(
  ([_id, style, description]) => ({
    _id,
    style,
    description,
    isDeleted: false,
  }),
);

/** The riding styles with these ids, as clubs store them. */
export const stylesOfClub = (ids: readonly unknown[]): Club['ridingStyles'] =>
  ridingStyles.filter(({ _id }) => ids.includes(_id)).map(({ _id, style }) => ({ _id, style }));

export const ridingStyleCatalogue: Feature = {
  requests: { 'GET api/v1/ridingstyles': () => ridingStyles },
};
