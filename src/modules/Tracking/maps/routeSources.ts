import type { RoutePoint } from '@/model/records';
import type { MapPosition, MapSource, MapViewProps } from '@/platform/map/types';
import { colors } from '@/shared/theme/colors';

/** The images that a map needs to show `startPin`. */
export const routeImages: MapViewProps['images'] = {
  start: require('../../../../assets/map/start.png'),
};

export const toPosition = ({ coords: { longitude, latitude } }: RoutePoint): MapPosition => [
  longitude,
  latitude,
];

/**
 * The line of a ride's route. Its dark edge separates it from roads with a similar colour. Empty without positions.
 * `id` distinguishes several lines on one map.
 */
export function routeLine(points: readonly RoutePoint[], id = 'route'): readonly MapSource[] {
  const line = points.map(toPosition);
  const [first] = line;
  if (!first) return [];
  const shape: MapSource['shape'] = {
    type: 'Feature',
    properties: {},
    // A line needs two points, even if they are equal.
    geometry: { type: 'LineString', coordinates: line.length > 1 ? line : [first, first] },
  };
  const layer = { type: 'line', join: 'round' } as const;
  return [
    { id: `${id}-edge`, shape, layer: { ...layer, id: `${id}-edge-line`, color: colors.gray8, width: 9 } },
    { id, shape, layer: { ...layer, id: `${id}-line`, color: colors.yellow1, width: 5 } },
  ];
}

/** A marker at the start of a ride. */
export const startPin = (first: RoutePoint | undefined): readonly MapSource[] =>
  first
    ? [
        {
          id: 'startingShape',
          shape: {
            type: 'Feature',
            properties: { icon: 'start' },
            geometry: { type: 'Point', coordinates: toPosition(first) },
          },
          layer: { id: 'startingSymbol', type: 'symbol' },
        },
      ]
    : [];
