/*
 * Merges two sources into one list without duplicates. Hits are filtered by the query and sorted
 * by posts, predictions are appended as they come, and the first entry for an id wins.
 */
import type { PlacePrediction } from '@/model/records';

/** A place with posts. */
export interface PlaceHit {
  readonly googlePlaceId?: string;
  readonly humanized?: string;
  readonly numPosts?: number;
}

export interface FoundPlace {
  readonly googlePlaceId: string;
  readonly humanized: string;
}

/** Lists places with posts first, the most posts on top, then other places that match the text. */
export function mergePlaces(
  hits: readonly PlaceHit[],
  predictions: readonly PlacePrediction[],
  query: string,
): readonly FoundPlace[] {
  // An empty query gives an empty prefix, which matches each hit that has a name.
  const prefix = query.toLowerCase();
  // `filter` returns a new array, so the sort leaves the caller's `hits` untouched.
  const places = [
    ...hits
      .filter(({ humanized }) => humanized?.toLowerCase().startsWith(prefix))
      .sort((a, b) => (b.numPosts ?? 0) - (a.numPosts ?? 0)),
    ...(query ? predictions : []).map(({ place_id, description, name }) => ({
      googlePlaceId: place_id,
      humanized: description ?? name,
    })),
  ];
  // A Map iterates in insertion order, so the result keeps the order of `places`.
  const byId = new Map<string, FoundPlace>();
  for (const { googlePlaceId, humanized } of places) {
    if (googlePlaceId && humanized && !byId.has(googlePlaceId))
      byId.set(googlePlaceId, { googlePlaceId, humanized });
  }
  return [...byId.values()];
}
