import type { Feature } from 'geojson';
import type { Map as GlMap } from 'maplibre-gl';
import { drawSources } from './drawing';
import type { MapSource } from './types';

const at = (...coordinates: [number, number]): Feature => ({
  type: 'Feature',
  properties: {},
  geometry: { type: 'Point', coordinates },
});
const pins: MapSource = { id: 'pins', shape: at(1, 2), layer: { id: 'pin', type: 'symbol' } };
const movedPins = { ...pins, shape: at(3, 4) };
const route: MapSource = {
  id: 'route',
  shape: at(5, 6),
  layer: { id: 'line', type: 'line', color: 'red', width: 5, join: 'bevel' },
};
const thickRoute: MapSource = {
  ...route,
  layer: { id: 'line', type: 'line', color: 'red', width: 9, join: 'bevel' },
};

/** Keeps sources and layers as the library does, which throws when one is added twice or missing. */
function emptyMap() {
  const sources = new Map<string, { data: unknown; setData: (data: unknown) => void }>();
  let layers: { id: string; source: string; paint?: Record<string, unknown> }[] = [];
  const map = {
    addSource(id: string, { data }: { data: unknown }) {
      if (sources.has(id)) throw new Error(`${id} exists`);
      const source = { data, setData };
      function setData(next: unknown) {
        source.data = next;
      }
      sources.set(id, source);
    },
    getSource: (id: string) => sources.get(id),
    removeSource(id: string) {
      if (layers.some((layer) => layer.source === id)) throw new Error(`${id} is in use`);
      sources.delete(id);
    },
    addLayer: (layer: { id: string; source: string }) => void layers.push(layer),
    removeLayer(id: string) {
      layers = layers.filter((layer) => layer.id !== id);
    },
    moveLayer(id: string) {
      layers = [...layers].sort((a, b) => Number(a.id === id) - Number(b.id === id));
    },
  };
  const shown = () => layers.map(({ source, paint }) => [sources.get(source)?.data, paint?.['line-width']]);
  return { map: map as unknown as GlMap, shown };
}

test.each<[string, MapSource[], MapSource[]]>([
  ['a source more, beneath', [pins], [route, pins]],
  ['a source less', [route, pins], [pins]],
  ['other features', [route, pins], [route, movedPins]],
  ['another line', [route, pins], [thickRoute, pins]],
  ['another order', [route, pins], [pins, route]],
])('%s', (_change, before, after) => {
  const { map, shown } = emptyMap();
  drawSources(map, [], before);
  drawSources(map, before, after);
  expect(shown()).toEqual(
    after.map(({ shape, layer }) => [shape, layer.type === 'line' ? layer.width : undefined]),
  );
});
