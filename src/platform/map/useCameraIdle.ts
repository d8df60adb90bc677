import type { MapState } from '@rnmapbox/maps';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isSamePlace } from './isSamePlace';
import { asBounds, asPosition } from './positions';
import type { MapBounds, MapViewProps } from './types';

/** A moving camera sends an event with each frame. After this time without one it has stopped. */
const REST_MS = 150;

/**
 * Reports the region when the camera stops. The library's own `onMapIdle` waits until all tiles are loaded:
 * late on a slow connection, and offline perhaps never.
 */
export function useCameraIdle(tell: MapViewProps['onRegionDidChange']) {
  const isOpen = useRef(false);
  const camera = useRef<MapState>(undefined);
  const movedByRider = useRef(false);
  const reported = useRef<MapBounds>(undefined);
  const [rest, setRest] = useState<MapState>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function awaitRest() {
    clearTimeout(timer.current);
    // The camera also sends events before the map has loaded, which may fail.
    if (isOpen.current) timer.current = setTimeout(() => setRest(camera.current), REST_MS);
  }

  const report = useEffectEvent(({ properties: { center, zoom, bounds } }: MapState) => {
    const userGesture = movedByRider.current;
    movedByRider.current = false;
    const visible = asBounds([bounds.ne, bounds.sw]);
    if (isSamePlace(visible, reported.current)) return;
    reported.current = visible;
    tell?.({ center: asPosition(center), zoom, bounds: visible, userGesture });
  });
  useEffect(() => {
    if (rest) report(rest);
  }, [rest]);

  return {
    /** Whether the rider has moved the map, and it hasn't stopped since. */
    isMovedByRider: () => movedByRider.current,
    events: {
      onDidFinishLoadingStyle() {
        isOpen.current = true;
        awaitRest();
      },
      onCameraChanged(state: MapState) {
        if (state.gestures.isGestureActive) movedByRider.current = true;
        camera.current = state;
        awaitRest();
      },
      onMapIdle: setRest,
    },
  };
}
