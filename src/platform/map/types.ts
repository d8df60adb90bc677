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
  /** Whether the rider moved the map, rather than the application. */
  userGesture: boolean;
}

/** Missing values stay as they are. */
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
  /** `features` are those under the finger. The map's `onPress` is then not called. */
  onPress?: (press: { coordinates: MapPosition; features: Feature[] }) => void;
}

/**
 * Pictures whose bottom centre is at the feature's position. Each feature has the picture's name in its
 * property `icon` and the scale in `size`. They may overlap; the last feature is on top.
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

/** The dot at the rider's position. It appears once the permission is granted. */
export interface UserPositionPuck {
  onUpdate?: (fix: LocationFix) => void;
  onPress?: () => void;
  showsHeading?: boolean;
  /** Keeps the camera on the rider. With 'course', the direction of travel points up. */
  follow?: { mode: 'position' | 'course'; zoomLevel: number; pitch: number };
}

export interface MapViewProps {
  ref?: Ref<MapViewHandle>;
  /** The URL of the style. It may change while sources are shown. */
  styleUrl: string;
  /** The camera's first position. Later moves go through the handle. */
  initialCamera: Required<Pick<MapCamera, 'centerCoordinate' | 'zoomLevel'>> & MapCamera;
  attributionPosition?: MapCorner;
  /** The pictures of symbol layers by name. */
  images?: Readonly<Record<string, ImageSourcePropType>>;
  /** Drawn in this order, the last one on top. */
  sources?: readonly MapSource[];
  userPosition?: UserPositionPuck;
  onPress?: (coordinates: MapPosition) => void;
  /** Called when the rider begins to move the map. */
  onMoveStart?: () => void;
  /** Called when the map opens, and when the camera has stopped at another position. */
  onRegionDidChange?: (region: MapRegion) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Called when the map or its style can't be loaded. */
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
}

/** Calls before the map is ready are queued. */
export interface MapViewHandle {
  /** `animationDuration` in milliseconds, 0 unless given. */
  setCamera: (camera: MapCamera & { animationDuration?: number }) => void;
  /** The coordinate at a point of the view, which is measured from the upper left corner. */
  getCoordinateFromView: (point: [x: number, y: number]) => Promise<MapPosition>;
}
