import type { Feature, FeatureCollection } from 'geojson';
import type { Ref } from 'react';
import type { ImageSourcePropType, LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import type { LocationFix } from '@/model/records';

export type MapPosition = [longitude: number, latitude: number];

export type MapBounds = [northEast: MapPosition, southWest: MapPosition];

export interface MapRegion {
  center: MapPosition;
  zoom: number;
  bounds: MapBounds;
  /** The rider moved the map, not the application. */
  userGesture: boolean;
}

/** What is left out stays as it is. */
export interface MapCamera {
  centerCoordinate?: MapPosition;
  zoomLevel?: number;
  /** Degrees from looking straight down. The rider can't change it. */
  pitch?: number;
  /** Degrees clockwise from north. */
  heading?: number;
}

/** Distances in points from two edges of the view. */
export type MapCorner =
  | { top: number; left: number }
  | { top: number; right: number }
  | { bottom: number; left: number }
  | { bottom: number; right: number };

/** Features of one kind, drawn by one layer. */
export interface MapSource {
  id: string;
  shape: Feature | FeatureCollection;
  layer: SymbolLayer | LineLayer;
  /** `features` are those under the finger. A press that a source takes doesn't reach the map's `onPress`. */
  onPress?: (press: { coordinates: MapPosition; features: Feature[] }) => void;
}

/**
 * Pictures that stand with the middle of their lower edge on the spot. Each feature names its picture in its
 * property `icon` and the scale in `size`. They may lie over one another; the last feature lies on top.
 */
export interface SymbolLayer {
  id: string;
  type: 'symbol';
}

export interface LineLayer {
  id: string;
  type: 'line';
  color: string;
  width: number;
  join: 'bevel' | 'round' | 'miter';
}

/** The puck that shows where the rider is. It appears once the device may tell its position. */
export interface UserPositionPuck {
  onUpdate?: (fix: LocationFix) => void;
  onPress?: () => void;
  showsHeading?: boolean;
  /** Keeps the camera on the rider; with 'course', the way ahead points up. */
  follow?: { mode: 'position' | 'course'; zoomLevel: number; pitch: number };
}

export interface MapViewProps {
  ref?: Ref<MapViewHandle>;
  /** The address of the style document. It may change while things are shown on the map. */
  styleUrl: string;
  /** Where the camera stands when the map opens. Later moves go through the handle. */
  initialCamera: Required<Pick<MapCamera, 'centerCoordinate' | 'zoomLevel'>> & MapCamera;
  attributionPosition?: MapCorner;
  /** The pictures of symbol layers by name. */
  images?: Readonly<Record<string, ImageSourcePropType>>;
  /** Drawn in this order, the last one on top. */
  sources?: readonly MapSource[];
  userPosition?: UserPositionPuck;
  onPress?: (coordinates: MapPosition) => void;
  /** Called when the map opens, and when its camera has come to rest at another place. */
  onRegionDidChange?: (region: MapRegion) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** The map or its style can't be loaded. */
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
}

/** Calls that come before the map is there wait for it. */
export interface MapViewHandle {
  /** `animationDuration` in milliseconds, 0 unless given. */
  setCamera: (camera: MapCamera & { animationDuration?: number }) => void;
  fitBounds: (bounds: MapBounds, options?: { padding?: number; animationDuration?: number }) => void;
  getVisibleBounds: () => Promise<MapBounds>;
  getZoom: () => Promise<number>;
  /** The place under a point of the view, counted from its upper left corner. */
  getCoordinateFromView: (point: [x: number, y: number]) => Promise<MapPosition>;
}
