import type { GeoJSONSource, Map as GlMap, LayerSpecification, MapMouseEvent } from 'maplibre-gl';
import type { ImageSourcePropType } from 'react-native';
import type { MapPosition, MapSource } from './types';

/** Updates the sources and layers on a browser's map from `before` to `after`. */
export function drawSources(map: GlMap, before: readonly MapSource[], after: readonly MapSource[]): void {
  const reusable = before.filter((old) => after.some((source) => isSameLayer(old, source)));
  for (const old of before) {
    if (reusable.includes(old)) continue;
    map.removeLayer(old.layer.id);
    map.removeSource(old.id);
  }
  for (const source of after) {
    const old = reusable.find(({ id }) => id === source.id);
    if (!old) {
      map.addSource(source.id, { type: 'geojson', data: source.shape });
      map.addLayer(layerOf(source));
    } else if (old.shape !== source.shape) {
      map.getSource<GeoJSONSource>(source.id)?.setData(source.shape);
    }
  }
  const isSameOrder =
    reusable.length === after.length && reusable.every(({ id }, index) => id === after[index]?.id);
  if (!isSameOrder) for (const { layer } of after) map.moveLayer(layer.id);
}

function isSameLayer(a: MapSource, b: MapSource): boolean {
  return a.id === b.id && JSON.stringify(a.layer) === JSON.stringify(b.layer);
}

function layerOf({ id: source, layer }: MapSource): LayerSpecification {
  if (layer.type === 'line') {
    return {
      id: layer.id,
      type: 'line',
      source,
      layout: { 'line-join': layer.join },
      paint: { 'line-color': layer.color, 'line-width': layer.width },
    };
  }
  return {
    id: layer.id,
    type: 'symbol',
    source,
    layout: {
      'icon-image': ['get', 'icon'],
      'icon-size': ['coalesce', ['get', 'size'], 1],
      'icon-anchor': 'bottom',
      'icon-allow-overlap': true,
      'symbol-z-order': 'source',
    },
  };
}

/** The tolerance of a press: half a finger's width, in points. */
const PRESS_TOLERANCE = 22;

/**
 * Passes a press to the topmost source under the finger that has an `onPress`. Returns whether there was one.
 */
export function pressSources(
  map: GlMap,
  sources: readonly MapSource[],
  { point, lngLat }: MapMouseEvent,
): boolean {
  const coordinates: MapPosition = [lngLat.lng, lngLat.lat];
  for (const { layer, onPress } of sources.toReversed()) {
    if (!onPress || !map.getLayer(layer.id)) continue;
    const hits = map.queryRenderedFeatures(
      [
        [point.x - PRESS_TOLERANCE, point.y - PRESS_TOLERANCE],
        [point.x + PRESS_TOLERANCE, point.y + PRESS_TOLERANCE],
      ],
      { layers: [layer.id] },
    );
    if (!hits.length) continue;
    onPress({ coordinates, features: hits.map((hit) => hit.toJSON()) });
    return true;
  }
  return false;
}

export interface MapPicture {
  name: string;
  data: ImageData;
  pixelRatio: number;
}

/** Renders the pictures at the screen's resolution. One that fails to load doesn't affect the others. */
export async function loadPictures(
  images: Readonly<Record<string, ImageSourcePropType>>,
  onError?: (error: Error) => void,
): Promise<MapPicture[]> {
  const loading = Object.entries(images).map(([name, source]) =>
    loadPicture(name, source).catch((error: Error) => {
      onError?.(error);
      return [];
    }),
  );
  return (await Promise.all(loading)).flat();
}

async function loadPicture(name: string, source: ImageSourcePropType): Promise<MapPicture> {
  // This is what `require('./picture.png')` returns in the browser build.
  const { uri } = source as { uri: string };
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = uri;
  await image.decode();

  const pixelRatio = Math.max(devicePixelRatio, 1);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(image.width * pixelRatio);
  canvas.height = Math.round(image.height * pixelRatio);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser gives no canvas to draw on.');
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return { name, data: context.getImageData(0, 0, canvas.width, canvas.height), pixelRatio };
}

/** Replaces pictures of the same name, including those of the map's style. */
export function addPictures(map: GlMap, pictures: readonly MapPicture[]): void {
  for (const { name, data, pixelRatio } of pictures) {
    if (map.hasImage(name)) map.removeImage(name);
    map.addImage(name, data, { pixelRatio });
  }
}
