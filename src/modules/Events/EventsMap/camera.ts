import type { Coordinates } from '@/model/records';
import type { MapCamera } from '@/platform/map/MapView';
import { isMotionReduced } from '@/platform/motion';

/** How the map opens, and how it looks at the rider: from the south, over about 50 km. */
export const START = { zoomLevel: 10, pitch: 45 } satisfies MapCamera;

export const at = ({ longitude, latitude }: Coordinates): MapCamera => ({
  ...START,
  centerCoordinate: [longitude, latitude],
});

/** For a move that the rider can follow with the eyes. */
export const glide = () => ({ animationDuration: isMotionReduced() ? 0 : 1000 });
