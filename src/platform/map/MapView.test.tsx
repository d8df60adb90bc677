import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { MapView, type MapViewHandle } from './MapView';

const setCamera = jest.fn();

jest.mock('@rnmapbox/maps', () => ({
  __esModule: true,
  default: {
    MapView: MockMap,
    Camera: MockCamera,
    Images: () => null,
    UserLocation: () => null,
    setAccessToken: async () => {},
  },
  UserTrackingMode: {},
}));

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
  // The heading is reset: the overview of a ride has north at the top, whatever the rider's direction.
  map.current?.fitBounds([
    [1, 1],
    [0, 0],
  ]);
  jest.runAllTimers();
  expect(setCamera).toHaveBeenLastCalledWith(expect.objectContaining({ heading: 0 }));
});

describe('the place', () => {
  const tell = jest.fn();
  const camera = (east: number, isGestureActive = false) => ({
    properties: { center: [0, 0], zoom: 1, bounds: { ne: [east, 1], sw: [-1, -1] } },
    gestures: { isGestureActive },
  });
  const fire = (event: string, state?: object) => fireEvent(screen.getByTestId('map'), event, state);
  const pause = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  /** The eastern edges, with a star where the rider had moved the map. */
  const told = () =>
    tell.mock.calls.map(([{ bounds, userGesture }]) => `${bounds[0][0]}${userGesture ? '*' : ''}`);

  beforeEach(() => {
    tell.mockReset();
    render(
      <MapView
        styleUrl=""
        initialCamera={{ centerCoordinate: [0, 0], zoomLevel: 1 }}
        onRegionDidChange={tell}
        userPosition={{ follow: { mode: 'course', zoomLevel: 15, pitch: 45 } }}
      />,
    );
  });

  test('is where the map opens, before it follows the rider', async () => {
    await act(async () => fire('layout'));
    const follows = () => screen.getByTestId('camera').props.followUserLocation;
    expect(follows()).toBe(false);
    fire('cameraChanged', camera(1));
    fire('didFinishLoadingStyle');
    pause(1000);
    expect(follows()).toBe(true);
  });

  test('is told once, though the map comes to rest there again when a picture was loaded', () => {
    for (const east of [1, 1, 2]) fire('mapIdle', camera(east));
    expect(told()).toEqual(['1', '2']);
  });

  test('is told when the camera rests, however long the tiles take, but not before there is a map', () => {
    fire('cameraChanged', camera(1));
    pause(1000);
    expect(told()).toEqual([]);
    fire('didFinishLoadingStyle');
    pause(1000);
    expect(told()).toEqual(['1']);

    // A finger moves it, and lets it glide on.
    for (const east of [2, 3, 4]) {
      fire('cameraChanged', camera(east, east < 4));
      pause(20);
    }
    expect(told()).toEqual(['1']);
    pause(1000);
    fire('mapIdle', camera(4));
    expect(told()).toEqual(['1', '4*']);
  });
});
