import Mapbox, { UserTrackingMode } from '@rnmapbox/maps';
import { useImperativeHandle, useRef, useState } from 'react';
import { deployment } from '../deployment';
import type { MapPosition, MapSource, MapViewProps, UserPositionPuck } from './types';

export type * from './types';

void Mapbox.setAccessToken(deployment.settings.MAPBOX_TOKEN ?? null);

export function MapView(props: MapViewProps) {
  const { ref, styleUrl, images, sources, userPosition, onPress, onRegionDidChange, onError } = props;
  const map = useRef<Mapbox.MapView>(null);
  const camera = useRef<Mapbox.Camera>(null);
  const [initialCamera] = useState({ ...props.initialCamera, animationDuration: 0 });
  // The map also comes to rest when only a picture or a pin was loaded.
  const moved = useRef({ byAnyone: false, byRider: false });

  useImperativeHandle(ref, () => ({
    setCamera: (stop) => camera.current?.setCamera({ animationDuration: 0, ...stop }),
    fitBounds: ([northEast, southWest], { padding, animationDuration } = {}) =>
      camera.current?.fitBounds(northEast, southWest, padding, animationDuration),
    getVisibleBounds: async () => asBounds(await existing(map.current).getVisibleBounds()),
    getZoom: () => existing(map.current).getZoom(),
    getCoordinateFromView: async (point) =>
      asPosition(await existing(map.current).getCoordinateFromView(point)),
  }));

  return (
    <Mapbox.MapView
      ref={map}
      style={[{ flex: 1 }, props.style]}
      onLayout={props.onLayout}
      styleURL={styleUrl}
      logoEnabled={false}
      scaleBarEnabled={false}
      pitchEnabled={false}
      attributionPosition={props.attributionPosition}
      onPress={(feature) => onPress?.(asPosition(feature.geometry.coordinates))}
      onMapLoadingError={() => onError?.(new Error(`The map could not load ${styleUrl}`))}
      onCameraChanged={({ gestures }) => {
        moved.current.byAnyone = true;
        moved.current.byRider ||= gestures.isGestureActive;
      }}
      onMapIdle={({ properties: { center, zoom, bounds } }) => {
        const { byAnyone, byRider } = moved.current;
        moved.current = { byAnyone: false, byRider: false };
        if (!byAnyone) return;
        onRegionDidChange?.({
          center: asPosition(center),
          zoom,
          bounds: [asPosition(bounds.ne), asPosition(bounds.sw)],
          userGesture: byRider,
        });
      }}
    >
      <Mapbox.Camera ref={camera} defaultSettings={initialCamera} {...following(userPosition?.follow)} />
      <Mapbox.Images images={images} />
      {sources?.map((source) => (
        <Source key={source.id} {...source} />
      ))}
      {userPosition ? (
        <Mapbox.UserLocation
          onUpdate={({ coords, timestamp = Date.now() }) => userPosition.onUpdate?.({ coords, timestamp })}
          onPress={userPosition.onPress}
          showsUserHeadingIndicator={userPosition.showsHeading}
        />
      ) : null}
    </Mapbox.MapView>
  );
}

function Source({ id, shape, layer, onPress }: MapSource) {
  return (
    <Mapbox.ShapeSource
      id={id}
      shape={shape}
      onPress={
        onPress &&
        (({ coordinates, features }) =>
          onPress({ coordinates: [coordinates.longitude, coordinates.latitude], features }))
      }
    >
      {layer.type === 'line' ? (
        <Mapbox.LineLayer
          id={layer.id}
          style={{ lineColor: layer.color, lineWidth: layer.width, lineJoin: layer.join }}
        />
      ) : (
        <Mapbox.SymbolLayer
          id={layer.id}
          style={{
            iconImage: ['get', 'icon'],
            iconSize: ['coalesce', ['get', 'size'], 1],
            iconAnchor: 'bottom',
            iconAllowOverlap: true,
            symbolZOrder: 'source',
          }}
        />
      )}
    </Mapbox.ShapeSource>
  );
}

function following(follow: UserPositionPuck['follow']) {
  return {
    followUserLocation: Boolean(follow),
    followUserMode: follow?.mode === 'course' ? UserTrackingMode.FollowWithCourse : UserTrackingMode.Follow,
    followZoomLevel: follow?.zoomLevel,
    followPitch: follow?.pitch,
  };
}

function existing(map: Mapbox.MapView | null): Mapbox.MapView {
  if (!map) throw new Error('The map is not on the screen.');
  return map;
}

/** The map library types positions as lists of any length. */
function asPosition([longitude = 0, latitude = 0]: readonly number[]): MapPosition {
  return [longitude, latitude];
}

function asBounds([northEast = [], southWest = []]: readonly (readonly number[])[]): [
  MapPosition,
  MapPosition,
] {
  return [asPosition(northEast), asPosition(southWest)];
}
