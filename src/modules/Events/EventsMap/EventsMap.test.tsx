/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import { http } from '@/api/http';
import { reachability } from '@/api/reachability';
import { ActionTypes } from '@/model/commands';
import type { MapPosition, MapViewProps } from '@/platform/map/MapView';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { actAs } from '../../../../test/actAs';
import { stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { renderInApp } from '../../../../test/render';
import { until } from '../../../../test/until';
import { MyEventsList } from '../lists/MyEventsList';
import { EventsMap } from './EventsMap';

/** A flat map of 400 by 800 points with a thousandth of a degree in each. */
const mockMap = {
  props: {} as MapViewProps,
  corner: [14, 44] as MapPosition,
  setCamera: jest.fn(),
  open: jest.fn(),
};
// Jest moves this call above the imports. The factory may still refer to `MockMapView`, because
// function declarations are hoisted and the name begins with "mock".
jest.mock('@/platform/map/MapView', () => ({ MapView: MockMapView }));
// Each request for the device's position fails, so the tests alone decide where the map is.
jest.mock('@/platform/location', () => ({ getPosition: () => Promise.reject(new Error('No fix')) }));

function MockMapView({ ref, ...props }: MapViewProps) {
  // Without a dependency list this runs after each render, so the tests call the callbacks and
  // read the sources of the latest one.
  useEffect(() => {
    mockMap.props = props;
  });
  // Runs once per mount, so a further call of `open` means that the map was mounted anew.
  useEffect(() => mockMap.open(), []);
  useImperativeHandle(ref, () => ({
    setCamera: mockMap.setCamera,
    getCoordinateFromView: async (point) => placeAt(...point),
  }));
  return <View testID="map" onLayout={props.onLayout} />;
}

/**
 * Screen y grows downwards while latitude grows upwards, hence the minus. With the corner at [14,
 * 44], the point (200, 400) is [14.2, 43.6].
 */
const placeAt = (x: number, y: number): MapPosition => [
  mockMap.corner[0] + x / 1000,
  mockMap.corner[1] - y / 1000,
];
/**
 * The upper right corner comes first, then the lower left: [14.4, 44] and [14, 43.2] at the start.
 */
const bounds = (): [MapPosition, MapPosition] => [placeAt(400, 0), placeAt(0, 800)];

/**
 * The corner has to be set first, since the center and the bounds are computed from it.
 */
const moveMap = (corner: MapPosition, userGesture: boolean) =>
  act(async () => {
    mockMap.corner = corner;
    const region = { center: placeAt(200, 400), zoom: 10, bounds: bounds(), userGesture };
    mockMap.props.onRegionDidChange?.(region);
  });
/**
 * The tap lands 22 points above the event's coordinates and reports no features, so the event has
 * to be found from the position alone.
 */
const tap = ([x, y]: MapPosition) =>
  act(async () => mockMap.props.sources?.[0]?.onPress?.({ coordinates: [x, y + 0.022], features: [] }));

/** The pins from bottom to top, the selected one marked with a star. */
function pins(): string[] {
  const shape = mockMap.props.sources?.[0]?.shape;
  if (shape?.type !== 'FeatureCollection') return [];
  return shape.features.map(
    ({ properties }) => properties?.id + (properties?.icon === 'selected' ? '*' : ''),
  );
}

/**
 * With the corner at [14, 44], HIGH is at y = 300 and LOW at y = 750. At a text scale of 1 the
 * cards are 120 points high and begin at y = 680, so they cover LOW. FAR is at x = 2200, outside
 * the map until the corner moves to [16, 44].
 */
const HIGH: MapPosition = [14.2, 43.7];
const LOW: MapPosition = [14.2, 43.25];
const FAR: MapPosition = [16.2, 43.7];

const size = { width: 400, height: 800 };
/**
 * An offset of 0 puts the first card at the front.
 */
const swipedToStart = { contentOffset: { x: 0, y: 0 }, contentSize: size, layoutMeasurement: size };

let ada: Phone;
beforeAll(async () => {
  ada = await actAs('ada');
  const startDate = Date.now() + 3_600_000;
  for (const [title, coordinates] of Object.entries({ high: HIGH, low: LOW, far: FAR })) {
    const event = {
      title,
      startDate,
      endDate: startDate + 3_600_000,
      location: { location: { coordinates } },
    };
    // The title is also passed as the third argument, and `pins()` finds it again as the event's
    // id.
    await ada.command(ActionTypes.CREATE_EVENT, event, title);
  }
});

const element = (props: object = {}) => (
  <NavigationContainer>
    <EventsMap {...props} />
  </NavigationContainer>
);
/**
 * Stands in for what a real map does on opening: it reports its layout, then its first region, and
 * only then are the pins of that region awaited.
 */
async function open() {
  const app = renderInApp(element());
  fireEvent(screen.getByTestId('map'), 'layout', { nativeEvent: { layout: size } });
  await moveMap([14, 44], false);
  await until(() => expect(pins()).toEqual(['high', 'low']));
  return app;
}

beforeEach(() => {
  mockMap.setCamera.mockReset();
});

test('the map moves a selected event out from under the cards, and follows from card to card', async () => {
  await open();
  await tap(LOW);
  // The selected pin comes last, which draws it on top of the others.
  expect(pins()).toEqual(['high', 'low*']);
  expect(mockMap.setCamera).toHaveBeenCalledWith(expect.objectContaining({ centerCoordinate: LOW }));

  // The map stops where the other event is out of view. Its card stays.
  await moveMap([14, 43.65], false);
  // The carousel selects the front card only after the scroll has rested for 250 ms, so the change
  // has to be awaited.
  fireEvent.scroll(screen.getByText('low'), { nativeEvent: swipedToStart });
  await until(() => expect(pins()).toEqual(['low', 'high*']));
  expect(mockMap.setCamera).toHaveBeenLastCalledWith(expect.objectContaining({ centerCoordinate: HIGH }));

  // Back at this corner, HIGH is at y = 300, well clear of the cards, so tapping it gives no
  // reason to move the camera.
  await moveMap([14, 44], false);
  mockMap.setCamera.mockReset();
  await tap(HIGH);
  expect(mockMap.setCamera).not.toHaveBeenCalled();
});

test('while a place is being chosen there are no cards, and the events in view are loaded afterwards', async () => {
  const { rerender, store, unmount } = await open();
  await tap(HIGH);
  // HIGH was selected before. Neither its star nor its card may remain, and the tap on LOW must
  // not select anything.
  rerender(element({ isMarkerSelectionDisabled: true, isRefreshDisabled: true }));
  await tap(LOW);
  expect(pins()).toEqual(['high', 'low']);
  expect(screen.queryByText('high')).toBeNull();

  // The spy is set after the first load, so it records only the requests from here on.
  const get = jest.spyOn(http, 'get');
  await moveMap([16, 44], true);
  expect(get).not.toHaveBeenCalled();
  // Nothing moves the map again: the end of the choosing alone has to load the region that was
  // skipped.
  rerender(element());
  await until(() => expect(pins()).toEqual(['far']));
  // Events far away have been removed from the store.
  expect(Object.keys(store.getState().domain.events)).toEqual(['far']);

  // These arrive when the map has been closed.
  await moveMap([14, 44], true);
  unmount();
  // Waits for the last response, which must not put its events into the store now that the map is
  // gone.
  await get.mock.results.at(-1)?.value;
  expect(Object.keys(store.getState().domain.events)).toEqual([]);
});

test('events that the map no longer needs stay in the lists that show them', async () => {
  const { store, rerender } = await open();
  act(() => void store.dispatch(myProfile.updateMyProfile({ _id: ada.id })));
  const show = (isMapOpen: boolean) =>
    rerender(
      <NavigationContainer>
        {isMapOpen && <EventsMap />}
        <MyEventsList />
      </NavigationContainer>,
    );
  show(true);
  // This event was loaded by the list only.
  await until(() => screen.getByText('far'));
  // The `false` keeps the map's place among the children, so React removes the map without
  // mounting the list anew.
  show(false);
  screen.getByText('high');
});

test('a screen reader opens the cards with a button', async () => {
  await open();
  // Sends the screen reader's own event instead of a press. No pin was tapped, so the button has
  // to pick the event itself.
  fireEvent(screen.getByRole('button', { name: '2 events' }), 'accessibilityTap');
  await until(() => expect(pins()).toEqual(['low', 'high*']));
  screen.getByText('low');
  expect(screen.queryByRole('button', { name: '2 events' })).toBeNull();
});

test('"Loading..." shows from the start of each load, also after its events are there', async () => {
  await open();
  await until(() => expect(screen.queryByText('Loading...')).toBeNull());
  await moveMap([16, 44], true);
  // Checked without waiting: the text has to be there as soon as the move has been handled.
  screen.getByText('Loading...');
  await until(() => expect(pins()).toEqual(['far']));
  screen.getByText('Loading...');
  await until(() => expect(screen.queryByText('Loading...')).toBeNull());
});

test('a map that failed to load can be reloaded', async () => {
  allowLogged('Failed to fetch');
  renderInApp(element());
  await act(async () => mockMap.props.onError?.(new Error('Failed to fetch')));
  await until(() => screen.getByRole('button', { name: /^No connection/ }));
  // Forgets the first mount, so that the single call expected below is the one caused by the
  // reload.
  mockMap.open.mockReset();
  fireEvent.press(screen.getByRole('button', { name: /Tap to reload/ }));
  expect(mockMap.open).toHaveBeenCalledTimes(1);
});

test('events that failed to load are reloaded on request, and when the connection is back', async () => {
  await open();
  // The failure is staged before the move that starts the request. The reload further down
  // succeeds, so it has to be staged again for the second half.
  await stageFault('GET api/v2/events/within', { status: 500 });
  await moveMap([16, 44], true);
  await until(() => screen.getByText(/Tap to reload/));
  fireEvent.press(screen.getByRole('button', { name: /Tap to reload/ }));
  await until(() => expect(pins()).toEqual(['far']));
  await until(() => expect(screen.queryByText(/Tap to reload/)).toBeNull());

  await stageFault('GET api/v2/events/within', { status: 500 });
  // The corner is the same as before, yet a move by the rider loads the events again.
  await moveMap([16, 44], true);
  await until(() => screen.getByText(/Tap to reload/));
  // The connection is dropped first, so that setting it to true counts as its return. No button is
  // pressed this time.
  act(() => {
    reachability.setConnected(false);
    reachability.setConnected(true);
  });
  await until(() => expect(screen.queryByText(/Tap to reload/)).toBeNull());
});
