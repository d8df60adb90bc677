import type { MapState } from '@rnmapbox/maps';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isSamePlace } from './isSamePlace';
import { asBounds, asPosition } from './positions';
import type { MapBounds, MapViewProps } from './types';

/** A camera that moves tells so with each frame. After this time without a word it rests. */
const REST_MS = 150;

/**
 * Tells where the camera of a phone's map comes to rest. The library calls a map idle only once all its tiles are drawn:
 * late on a slow line, and without a connection perhaps never.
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
    // The camera is there before the map, which may not come at all.
    if (isOpen.current) timer.current = setTimeout(() => setRest(camera.current), REST_MS);
  }

  const report = useEffectEvent(({ properties: { center, zoom, bounds } }: MapState) => {
    const visible = asBounds([bounds.ne, bounds.sw]);
    if (isSamePlace(visible, reported.current)) return;
    reported.current = visible;
    const userGesture = movedByRider.current;
    movedByRider.current = false;
    tell?.({ center: asPosition(center), zoom, bounds: visible, userGesture });
  });
  useEffect(() => {
    if (rest) report(rest);
  }, [rest]);

  return {
    hasRested: rest !== undefined,
    events: {
      onDidFinishLoadingStyle() {
        isOpen.current = true;
        awaitRest();
      },
      onCameraChanged(state: MapState) {
        movedByRider.current ||= state.gestures.isGestureActive;
        camera.current = state;
        awaitRest();
      },
      onMapIdle: setRest,
    },
  };
}
