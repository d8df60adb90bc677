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
    setAccessToken: async () => {},
  },
  UserTrackingMode: {},
}));

/** As in the real library, what is inside the map is drawn only once the map has its size. */
function MockMap({ children, ...events }: { children?: ReactNode }) {
  const [isReady, setIsReady] = useState(false);
  return (
    <View testID="map" {...events} onLayout={() => setIsReady(true)}>
      {isReady && children}
    </View>
  );
}

function MockCamera({ ref }: { ref: Ref<object> }) {
  useImperativeHandle(ref, () => ({ setCamera }));
  return null;
}

test('a camera move that comes before the map is there waits for it', async () => {
  const map = createRef<MapViewHandle>();
  await render(<MapView ref={map} styleUrl="" initialCamera={{ centerCoordinate: [0, 0], zoomLevel: 1 }} />);
  map.current?.setCamera({ zoomLevel: 9 });
  await act(async () => fireEvent(screen.getByTestId('map'), 'layout'));
  expect(setCamera).toHaveBeenCalledWith({ animationDuration: 0, zoomLevel: 9 });
});

test('a place is told once, though the map comes to rest there again when a picture was loaded', async () => {
  const tell = jest.fn();
  render(
    <MapView
      styleUrl=""
      initialCamera={{ centerCoordinate: [0, 0], zoomLevel: 1 }}
      onRegionDidChange={tell}
    />,
  );
  const rest = (east: number) =>
    fireEvent(screen.getByTestId('map'), 'mapIdle', {
      properties: { center: [0, 0], zoom: 1, bounds: { ne: [east, 1], sw: [-1, -1] } },
    });
  for (const east of [1, 1, 2]) rest(east);
  expect(tell.mock.calls.map(([{ bounds }]) => bounds[0])).toEqual([
    [1, 1],
    [2, 1],
  ]);
});
