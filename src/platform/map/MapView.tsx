import Mapbox from '@rnmapbox/maps';
import { useImperativeHandle, useRef, useState } from 'react';
import { deployment } from '../deployment';
import { useIsCovered } from '../modals/ModalStage';
import { PhonePuck } from './PhonePuck';
import { asPosition } from './positions';
import type { MapSource, MapViewProps } from './types';
import { useCameraIdle } from './useCameraIdle';

export type * from './types';

void Mapbox.setAccessToken(deployment.settings.MAPBOX_TOKEN ?? null);

type CameraMove = (camera: Mapbox.Camera) => void;

export function MapView(props: MapViewProps) {
  const { ref, styleUrl, images, sources, userPosition, onPress, onError } = props;
  const map = useRef<Mapbox.MapView>(null);
  const camera = useRef<Mapbox.Camera>(null);
  const earlyMoves = useRef<CameraMove[]>([]);
  const [initialCamera] = useState({ ...props.initialCamera, animationDuration: 0 });
  const isCovered = useIsCovered();
  const { isMovedByRider, events } = useCameraIdle(props);

  /** The map library creates the camera only after the view's first layout. Moves until then are applied here. */
  function attachCamera(newCamera: Mapbox.Camera | null) {
    camera.current = newCamera;
    if (newCamera) for (const move of earlyMoves.current.splice(0)) move(newCamera);
  }

  function moveCamera(move: CameraMove) {
    if (camera.current) move(camera.current);
    else earlyMoves.current.push(move);
  }

  useImperativeHandle(ref, () => ({
    setCamera: (target) =>
      // Without a mode, iPhones use a flight animation that zooms out and in again.
      moveCamera((mapCamera) =>
        mapCamera.setCamera({ animationMode: 'easeTo', animationDuration: 0, ...target }),
      ),
    getCoordinateFromView: async (point) =>
      asPosition(await requireMap(map.current).getCoordinateFromView(point)),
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
      {...events}
    >
      <Mapbox.Camera ref={attachCamera} defaultSettings={initialCamera} />
      <Mapbox.Images images={images} />
      <Mapbox.BackgroundLayer id={ABOVE_SOURCES} style={{ visibility: 'none' }} />
      {sources?.map((source, index) => (
        <Source key={idsOf(sources.slice(0, index + 1))} {...source} />
      ))}
      {/* Under the cockpit, the dot of another map would keep moving for the whole ride. */}
      {userPosition && !isCovered && (
        <PhonePuck
          {...userPosition}
          onFollow={(target) => {
            if (!isMovedByRider()) camera.current?.setCamera({ ...target, animationMode: 'linearTo' });
          }}
        />
      )}
    </Mapbox.MapView>
  );
}

/**
 * An invisible layer between the sources and the rider's dot. Each source is added directly below it, and so above the
 * earlier ones.
 */
const ABOVE_SOURCES = 'above-sources';

/**
 * As the key of a source, it adds the source again when those before it change. A layer can't be moved later: iPhones
 * lose one that has to move above a new one.
 */
const idsOf = (sources: readonly MapSource[]) => sources.map(({ id }) => id).join();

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
          belowLayerID={ABOVE_SOURCES}
          style={{ lineColor: layer.color, lineWidth: layer.width, lineJoin: layer.join }}
        />
      ) : (
        <Mapbox.SymbolLayer
          id={layer.id}
          belowLayerID={ABOVE_SOURCES}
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

function requireMap(map: Mapbox.MapView | null): Mapbox.MapView {
  if (!map) throw new Error('The map is not on the screen.');
  return map;
}
