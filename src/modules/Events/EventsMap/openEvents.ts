import { lruMemoize } from '@reduxjs/toolkit';
import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { Event } from '@/model/records';
import type { MapBounds, MapPosition } from '@/platform/map/types';
import type { EventMap } from '@/store/domain/events';
import { useAppSelector } from '@/store/hooks';
import { findOpenEvents } from '../isOpen';
import { expandBounds, withinBounds } from './geometry';

/**
 * The events in and around a view of the map that riders can still join. The array keeps its identity until one of
 * these events changes.
 */
export function useOpenEventsAround(view: MapBounds | undefined, now: number): readonly Event[] {
  const [select] = useState(() => lruMemoize(findOpenEventsAround, { resultEqualityCheck: shallowEqual }));
  return useAppSelector(({ domain }) => select(domain.events, view, now));
}

export function findOpenEventsAround(
  events: EventMap,
  view: MapBounds | undefined,
  now: number,
): readonly Event[] {
  const expandedBounds = view && expandBounds(view);
  return findOpenEvents(events, now, (event) => isEventWithin(event, expandedBounds));
}

export function isEventWithin(event: Event, bounds: MapBounds | undefined): boolean {
  const position = positionOf(event);
  // Coordinates of 0 mean that no place was set.
  return position[0] !== 0 && position[1] !== 0 && withinBounds(position, bounds);
}

/** `NaN` for an event without a place, so that all comparisons are false. */
export function positionOf({ location }: Event): MapPosition {
  const [longitude = Number.NaN, latitude = Number.NaN] = location?.location?.coordinates ?? [];
  return [longitude, latitude];
}
