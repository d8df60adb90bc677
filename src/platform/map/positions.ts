import type { MapBounds, MapPosition } from './types';

/** The map library of phones types positions as lists of any length. */
export function asPosition([longitude = 0, latitude = 0]: readonly number[]): MapPosition {
  return [longitude, latitude];
}

export function asBounds([northEast = [], southWest = []]: readonly (readonly number[])[]): MapBounds {
  return [asPosition(northEast), asPosition(southWest)];
}
