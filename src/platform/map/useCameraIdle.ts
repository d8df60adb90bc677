import type { MapState } from '@rnmapbox/maps';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { areBoundsEqual } from './areBoundsEqual';
import { asBounds, asPosition } from './positions';
import type { MapBounds, MapViewProps } from './types';

/** A moving camera sends an event with each frame. After this time without one it has stopped. */
const IDLE_MS = 150;

/**
 * Reports the region when the camera stops. The library's own `onMapIdle` waits until all tiles are loaded:
 * late on a slow connection, and offline perhaps never.
 */
export function useCameraIdle({ onMoveStart, onRegionDidChange }: MapViewProps) {
  const isLoaded = useRef(false);
  const camera = useRef<MapState>(undefined);
  const wasMovedByRider = useRef(false);
  const reported = useRef<MapBounds>(undefined);
  const [idleState, setIdleState] = useState<MapState>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function waitForIdle() {
    clearTimeout(timer.current);
    // The camera also sends events before the map has loaded, which may fail.
    if (isLoaded.current) timer.current = setTimeout(() => setIdleState(camera.current), IDLE_MS);
  }

  const report = useEffectEvent(({ properties: { center, zoom, bounds } }: MapState) => {
    const userGesture = wasMovedByRider.current;
    wasMovedByRider.current = false;
    const visible = asBounds([bounds.ne, bounds.sw]);
    if (areBoundsEqual(visible, reported.current)) return;
    reported.current = visible;
    onRegionDidChange?.({ center: asPosition(center), zoom, bounds: visible, userGesture });
  });
  useEffect(() => {
    if (idleState) report(idleState);
  }, [idleState]);

  return {
    /** Whether the rider has moved the map, and it hasn't stopped since. */
    isMovedByRider: () => wasMovedByRider.current,
    events: {
      onDidFinishLoadingStyle() {
        isLoaded.current = true;
        waitForIdle();
      },
      onCameraChanged(state: MapState) {
        if (state.gestures.isGestureActive && !wasMovedByRider.current) {
          wasMovedByRider.current = true;
          onMoveStart?.();
        }
        camera.current = state;
        waitForIdle();
      },
      onMapIdle: setIdleState,
    },
  };
}
