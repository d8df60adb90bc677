import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import type { LocationFix } from '@/model/records';
import { watchPosition } from '../location';
import { type MapSource, MapView, type MapViewHandle } from './MapView';

jest.mock('../location', () => ({ watchPosition: jest.fn(() => () => {}) }));

const setCamera = jest.fn();
/** The ids of the layers, the topmost one last. */
const mockLayers: string[] = [];

jest.mock('@rnmapbox/maps', () => ({
  __esModule: true,
  default: {
    MapView: MockMap,
    Camera: MockCamera,
    Images: () => null,
    ShapeSource: MockChildren,
    Annotation: MockChildren,
    BackgroundLayer: MockLayer,
    LineLayer: MockLayer,
    SymbolLayer: MockLayer,
    setAccessToken: async () => {},
  },
}));

function MockChildren({ children }: { children?: ReactNode }) {
  return children;
}

/** As in the real library, a layer without `belowLayerID` is on top. An iPhone may lose one that is moved. */
function MockLayer({ id, belowLayerID }: { id: string; belowLayerID?: string }) {
  const [layerAbove] = useState(belowLayerID);
  useEffect(() => {
    if (belowLayerID !== layerAbove) return;
    mockLayers.splice(layerAbove ? mockLayers.indexOf(layerAbove) : mockLayers.length, 0, id);
    return () => void mockLayers.splice(mockLayers.indexOf(id), 1);
  }, [id, layerAbove, belowLayerID]);
  return null;
}

/** As in the real library, the map's children are rendered only after its first layout. */
function MockMap({ children, ...events }: { children?: ReactNode }) {
  const [isReady, setIsReady] = useState(false);
  return (
    <View testID="map" {...events} onLayout={() => setIsReady(true)}>
      {isReady && children}
    </View>
  );
}

function MockCamera({ ref, ...settings }: { ref: Ref<object> }) {
  useImperativeHandle(ref, () => ({ setCamera }));
  return <View testID="camera" {...settings} />;
}

test('a camera move that comes before the map is there waits for it', async () => {
  const map = createRef<MapViewHandle>();
  await render(<MapView ref={map} styleUrl="" initialCamera={{ centerCoordinate: [0, 0], zoomLevel: 1 }} />);
  map.current?.setCamera({ zoomLevel: 9 });
  jest.runAllTimers();
  await act(async () => fireEvent(screen.getByTestId('map'), 'layout'));
  expect(setCamera).toHaveBeenCalledWith(expect.objectContaining({ zoomLevel: 9 }));
});

test('a line that is added later lies below the lines after it, and below the rider', async () => {
  const line = (id: string) =>
    ({ id, shape: {}, layer: { id, type: 'line', color: '', width: 1, join: 'round' } }) as MapSource;
  const draw = (...ids: string[]) => (
    <MapView
      styleUrl=""
      initialCamera={{ centerCoordinate: [0, 0], zoomLevel: 1 }}
      sources={ids.map(line)}
      userPosition={{}}
    />
  );
  const { rerender } = render(draw('edge', 'route'));
  await act(async () => fireEvent(screen.getByTestId('map'), 'layout'));
  moveRider(0);
  rerender(draw('past edge', 'past route', 'edge', 'route', 'start'));
  const shown = mockLayers.filter((id) => id !== 'above-sources');
  expect(shown).toEqual(['past edge', 'past route', 'edge', 'route', 'start', 'riderSymbol']);
});

/** Reports the rider's position at this longitude. */
function moveRider(longitude: number, seconds = 0) {
  const fix: LocationFix = {
    coords: { longitude, latitude: 0, heading: 90, speed: 20 },
    timestamp: 1e12 + 1_000 * seconds,
  };
  act(() => jest.mocked(watchPosition).mock.lastCall?.[0](fix));
}

describe('the region', () => {
  const onRegionDidChange = jest.fn();
  const onMoveStart = jest.fn();
  const camera = (east: number, isGestureActive = false) => ({
    properties: { center: [0, 0], zoom: 1, bounds: { ne: [east, 1], sw: [-1, -1] } },
    gestures: { isGestureActive },
  });
  const fire = (event: string, state?: object) => fireEvent(screen.getByTestId('map'), event, state);
  const pause = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  /** The eastern edges, with a star where the rider had moved the map. */
  const reportedEdges = () =>
    onRegionDidChange.mock.calls.map(
      ([{ bounds, userGesture }]) => `${bounds[0][0]}${userGesture ? '*' : ''}`,
    );

  beforeEach(() => {
    onRegionDidChange.mockReset();
    onMoveStart.mockReset();
    render(
      <MapView
        styleUrl=""
        initialCamera={{ centerCoordinate: [0, 0], zoomLevel: 1 }}
        onMoveStart={onMoveStart}
        onRegionDidChange={onRegionDidChange}
        userPosition={{ follow: { mode: 'course', zoomLevel: 15, pitch: 45 } }}
      />,
    );
  });

  test('follows the rider, unless they move the map', async () => {
    await act(async () => fire('layout'));
    const lastTarget = () => setCamera.mock.lastCall?.[0];
    moveRider(1);
    expect(lastTarget()).toMatchObject({ centerCoordinate: [1, 0], heading: 90, animationDuration: 0 });
    moveRider(2, 1);
    expect(lastTarget()).toMatchObject({ centerCoordinate: [2, 0], animationDuration: 1_000 });

    fire('didFinishLoadingStyle');
    fire('cameraChanged', camera(1, true));
    moveRider(3, 2);
    expect(lastTarget().centerCoordinate).toEqual([2, 0]);
    pause(1000);
    moveRider(4, 3);
    expect(lastTarget().centerCoordinate).toEqual([4, 0]);
  });

  test('is reported once, though the map stops there again when a picture was loaded', () => {
    for (const east of [1, 1, 2]) fire('mapIdle', camera(east));
    expect(reportedEdges()).toEqual(['1', '2']);
  });

  test('is reported when the camera stops, however long the tiles take, but not before there is a map', () => {
    fire('cameraChanged', camera(1));
    pause(1000);
    expect(reportedEdges()).toEqual([]);
    fire('didFinishLoadingStyle');
    pause(1000);
    expect(reportedEdges()).toEqual(['1']);

    // A finger moves it, and lets it glide on.
    for (const east of [2, 3, 4]) {
      fire('cameraChanged', camera(east, east < 4));
      pause(20);
    }
    expect(reportedEdges()).toEqual(['1']);
    expect(onMoveStart).toHaveBeenCalledTimes(1);
    pause(1000);
    fire('mapIdle', camera(4));
    expect(reportedEdges()).toEqual(['1', '4*']);
  });
});
