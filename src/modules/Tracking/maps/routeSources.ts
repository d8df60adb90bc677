import type { RoutePoint } from '@/model/records';
import type { MapPosition, MapSource, MapViewProps } from '@/platform/map/types';
import { colors } from '@/shared/theme/colors';

/** For every map on which `startPin` may stand. */
export const routePictures: MapViewProps['images'] = {
  start: require('../../../../assets/map/start.png'),
};

const toPosition = ({ coords: { longitude, latitude } }: RoutePoint): MapPosition => [longitude, latitude];

/**
 * The way of a ride, with a dark edge: some roads of the map have nearly its colour. Without a position there is nothing to
 * draw. `id` tells several lines on one map apart.
 */
export function routeLine(points: readonly RoutePoint[], id = 'route'): readonly MapSource[] {
  const line = points.map(toPosition);
  const [first] = line;
  if (!first) return [];
  const shape: MapSource['shape'] = {
    type: 'Feature',
    properties: {},
    // A line has two ends, even if they are the same.
    geometry: { type: 'LineString', coordinates: line.length > 1 ? line : [first, first] },
  };
  const layer = { type: 'line', join: 'round' } as const;
  return [
    { id: `${id}-edge`, shape, layer: { ...layer, id: `${id}-edge-line`, color: colors.gray8, width: 9 } },
    { id, shape, layer: { ...layer, id: `${id}-line`, color: colors.yellow1, width: 5 } },
  ];
}

/** Marks where a ride began. */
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
