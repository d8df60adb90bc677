/// <reference types="expo/types" />

// Reached by import() only, so that the map library is fetched when the first map opens.
import 'maplibre-gl/dist/maplibre-gl.css';

export * from 'maplibre-gl';
