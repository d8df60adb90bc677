/*
 * Draws the coordinates from the navigation parameters as a line with a pin at the first one. The
 * camera starts at that first point, or at the default centre without one. After mounting, an
 * effect moves it through the map's ref to the view that `overviewOf` computes for the window, and
 * does so again for other coordinates.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MapViewHandle } from '@/platform/map/types';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useInitialMapCenter } from '@/shared/location/useInitialMapCenter';
import { CornerBackButton } from '@/shared/map/CornerBackButton';
import { Map as ThemedMap } from '@/shared/map/Map';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { spacing } from '@/shared/theme/sizes';
import { overviewOf } from '../route/bounds';
import { routeImages, routeLine, startPin, toPosition } from './routeSources';

/** The route of a ride on a full-screen map. */
export function ActivityMapView({
  navigation,
  route,
}: NativeStackScreenProps<SignedInParams, 'ActivityMapView'>) {
  const { coordinates } = route.params;
  const map = useRef<MapViewHandle>(null);
  const { bottom } = useSafeAreaInsets();
  const defaultCenter = useInitialMapCenter();
  const [first] = coordinates;
  const window = useWindowDimensions();
  // An effect event sees the current window size without being a dependency of the effect. Turning
  // the phone therefore does not move a map that the rider has already panned or zoomed.
  const showRoute = useEffectEvent(() => {
    const overview = overviewOf(coordinates, window);
    // Without an overview the camera stays where `initialCamera` has put it.
    if (overview) map.current?.setCamera(overview);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another route is shown whole, too
  useEffect(() => showRoute(), [coordinates]);

  return (
    <ThemedBackground>
      <ThemedMap
        ref={map}
        initialCamera={{
          centerCoordinate: first ? toPosition(first) : defaultCenter,
          zoomLevel: 10,
        }}
        images={routeImages}
        sources={[...routeLine(coordinates), ...startPin(first)]}
        attributionPosition={{ bottom: bottom + spacing(1), right: spacing(1) }}
      />
      <CornerBackButton onPress={navigation.goBack} />
    </ThemedBackground>
  );
}
