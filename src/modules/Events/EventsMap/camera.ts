import type { Coordinates } from '@/model/records';
import type { MapCamera } from '@/platform/map/MapView';
import { isMotionReduced } from '@/platform/motion';

/** The map's first camera, also used to show the rider's position: tilted, and about 50 km wide. */
export const INITIAL_CAMERA = { zoomLevel: 10, pitch: 45 } satisfies MapCamera;

export const cameraAt = ({ longitude, latitude }: Coordinates): MapCamera => ({
  ...INITIAL_CAMERA,
  centerCoordinate: [longitude, latitude],
});

/** The duration of an animated camera move. Without animation if the rider prefers reduced motion. */
export const cameraAnimation = () => ({ animationDuration: isMotionReduced() ? 0 : 1000 });
