/// <reference types="expo/types" />

// Import this file only with `import()`, so that the library is loaded with the first map.
import 'maplibre-gl/dist/maplibre-gl.css';

// Named exports, since the bundler can't resolve `export *` from this package.
export { AttributionControl, Map, Marker } from 'maplibre-gl';
