/// <reference types="expo/types" />

// Reached by import() only, so that the map library is fetched when the first map opens.
import 'maplibre-gl/dist/maplibre-gl.css';

// By their names: the bundler can't tell what the whole package exports.
export { AttributionControl, Map, Marker } from 'maplibre-gl';
