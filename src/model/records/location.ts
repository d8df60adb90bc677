import type { LocationSetBy } from '../entities';

/** Where somebody or something is. */
export interface Coordinates {
  readonly latitude: number;
  readonly longitude: number;
}

export interface GeoPoint {
  readonly type: 'Point';
  /** The longitude comes first. */
  readonly coordinates: readonly [longitude: number, latitude: number];
}

/** A place as Google's place service describes it; only the fields that are read. */
export interface PlaceResult {
  readonly place_id?: string;
  readonly name?: string;
  readonly formatted_address?: string;
  /** The street or the part of the town. */
  readonly vicinity?: string;
  readonly address_components?: readonly { readonly long_name: string; readonly types: readonly string[] }[];
  readonly geometry?: { readonly location: { readonly lat: number; readonly lng: number } };
}

/** What the place search suggests for a few typed letters. */
export interface PlacePrediction {
  readonly place_id: string;
  /** The whole name, with town and country. */
  readonly description?: string;
  readonly name?: string;
  readonly formatted_address?: string;
}

/**
 * The place of a rider, a post, a club, an event or a ride. No field is certain: a point on the map has no place
 * id, a ride has no name, and who chose no place has a record with an empty name.
 */
export interface Location {
  readonly location?: GeoPoint;
  /** The name that is shown. */
  readonly humanized?: string;
  readonly googlePlaceId?: string;
  readonly remoteResource?: PlaceResult;
  /** The place id by which posts, events and rides of one place are gathered. */
  readonly bucketId?: string;
  readonly setBy?: LocationSetBy;
}
