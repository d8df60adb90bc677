import type { FeatureCollection } from 'geojson';
import type { Coordinates, Event } from '@/model/records';
import type { MapPosition } from '@/platform/map/types';
import { calcDistance } from './geometry';
import { positionOf } from './openEvents';

interface Pin {
  readonly id: string;
  /** A key that all events at the same place share. */
  readonly place: string;
  readonly position: MapPosition;
}

/** Several events at the same place are spread: the first stays, the others form a small circle around it. */
export function placePins(events: readonly Event[], zoom: number): readonly Pin[] {
  const places = events.map((event) => `${positionOf(event)}`);
  const counts = new Map<string, number>();
  for (const place of places) counts.set(place, (counts.get(place) ?? 0) + 1);
  const placedCounts = new Map<string, number>();
  return events.map((event, index) => {
    const { id } = event;
    const [longitude, latitude] = positionOf(event);
    const place = places[index] ?? '';
    const placedCount = placedCounts.get(place) ?? 0;
    placedCounts.set(place, placedCount + 1);
    if (placedCount === 0) return { id, place, position: [longitude, latitude] };
    const angle = (placedCount * 2 * Math.PI) / ((counts.get(place) ?? 0) - 1);
    const radius = scaleToZoom(0.002, zoom);
    return {
      id,
      place,
      position: [longitude + radius * Math.cos(angle), latitude + radius * Math.sin(angle)],
    };
  });
}

/** Scales a distance in degrees from zoom 10, the initial one, to another zoom. */
function scaleToZoom(degrees: number, zoom: number): number {
  const factor = (Math.abs(zoom - 10) + 1) ** 2;
  return zoom <= 10 ? degrees * factor : degrees / factor;
}

/** Converts pins to map features. The selected pin is drawn above all others. */
export function toFeatures(pins: readonly Pin[], selectedId: string | undefined): FeatureCollection {
  const isSelected = ({ id }: Pin) => id === selectedId;
  const inOrder = [...pins.filter((pin) => !isSelected(pin)), ...pins.filter(isSelected)];
  return {
    type: 'FeatureCollection',
    features: inOrder.map((pin) => ({
      type: 'Feature',
      geometry: { type: 'Point', coordinates: pin.position },
      properties: { id: pin.id, icon: isSelected(pin) ? 'selected' : 'default', size: 0.7 },
    })),
  };
}

/** The pin nearest to a tap. With several at the same place, each tap selects the next one. */
export function choosePin(
  pins: readonly Pin[],
  tapped: MapPosition,
  selectedId: string | undefined,
): Pin | undefined {
  const nearest = nearestPin(pins, tapped);
  const pinsAtPlace = pins.filter(({ place }) => place === nearest?.place);
  const selected = pinsAtPlace.findIndex(({ id }) => id === selectedId);
  return selected === -1 ? nearest : pinsAtPlace[(selected + 1) % pinsAtPlace.length];
}

/** The pin below the rider's position marker, which covers it and receives its taps. */
export function pinUnderPuck(
  pins: readonly Pin[],
  { longitude, latitude }: Coordinates,
  zoom: number,
): Pin | undefined {
  const pin = nearestPin(pins, [longitude, latitude]);
  const puckRadius = scaleToZoom(0.03, zoom);
  const isCovered =
    pin &&
    Math.abs(pin.position[0] - longitude) < puckRadius &&
    Math.abs(pin.position[1] - latitude) < puckRadius;
  return isCovered ? pin : undefined;
}

function nearestPin(pins: readonly Pin[], target: MapPosition): Pin | undefined {
  const distances = pins.map(({ position }) => calcDistance(position, target));
  return pins[distances.indexOf(Math.min(...distances))];
}
