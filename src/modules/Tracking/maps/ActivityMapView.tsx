import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MapViewHandle } from '@/platform/map/types';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useInitialMapCenter } from '@/shared/location/useInitialMapCenter';
import { Map as ThemedMap } from '@/shared/map/Map';
import { BackButton } from '@/shared/navigation/BackButton';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { getBounds } from '../route/bounds';
import { routeImages, routeLine, startPin, toPosition } from './routeSources';

/** The route of a ride on a full-screen map. */
export function ActivityMapView({ route }: NativeStackScreenProps<SignedInParams, 'ActivityMapView'>) {
  const { coordinates } = route.params;
  const map = useRef<MapViewHandle>(null);
  const { top, bottom } = useSafeAreaInsets();
  const defaultCenter = useInitialMapCenter();
  const [first] = coordinates;
  useEffect(() => {
    const bounds = getBounds(coordinates);
    if (bounds) map.current?.fitBounds(bounds, { padding: MARGIN, animationDuration: 500 });
  }, [coordinates]);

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
      <Bar style={{ top }}>
        <BackButton />
      </Bar>
    </ThemedBackground>
  );
}

const MARGIN = spacing(8);
const Bar = styled(View)({ position: 'absolute', left: 0, height: 50, justifyContent: 'center' });
