/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import * as geocoding from '@/api/geocoding';
import { http } from '@/api/http';
import type { Location, LocationFix } from '@/model/records';
import { getPosition } from '@/platform/location';
import { permissions } from '@/platform/permissions';
import { FindMeLabel } from '@/shared/places/FindMeSelector';
import { LocationSelector } from '@/shared/places/LocationSelector';
import { LocationSelectorModal } from '@/shared/places/LocationSelectorModal';
import { usePlaceChoice } from '@/shared/places/usePlaceChoice';
import { holdNext } from '../../../../test/holdNext';
import { stageFault } from '../../../../test/localServices';
import { renderInApp } from '../../../../test/render';
import { pause, until } from '../../../../test/until';
import { withModals } from '../../../../test/withModals';
import { LocationSelectorOverlay } from './LocationSelectorOverlay';

// `getPosition` has no result of its own here, so each test that presses "Find me" first gives it
// a position or an error.
jest.mock('@/platform/location', () => ({ getPosition: jest.fn() }));

/**
 * Longitude comes first, as in the overlay's `coords`. The texts under the pin put latitude first,
 * so AT_SEA, [13.6, 45.1], reads "45.1,13.6".
 */
const HOUSE = [14.5655, 43.1913];
const AT_SEA = [13.6, 45.1];
/**
 * The same point as HOUSE, in the named fields that a position fix has.
 */
const fix = { latitude: 43.1913, longitude: 14.5655 } as LocationFix['coords'];
const GEOCODING = 'GET maps.googleapis.com/maps/api/geocode/json';

const onSet = jest.fn<void, [Location]>();

// All tests share `onSet` and several count its calls, so calls from an earlier test must not
// remain.
beforeEach(() => {
  onSet.mockReset();
});

/**
 * Passing the same tree with other props to `rerender` keeps the component's state, so new
 * `coords` act like the rider moving the map.
 */
const inNavigation = (element: ReactElement) => <NavigationContainer>{element}</NavigationContainer>;
const overlay = (coords: readonly number[]) => inNavigation(<Overlay coords={coords} />);
/**
 * `usePlaceChoice` is a hook, so it needs a component to run in. Using the real one means that a
 * press on Done goes through the whole choice before it reaches `onSet`.
 */
const Overlay = ({ coords }: { coords: readonly number[] }) => (
  <LocationSelectorOverlay coords={coords} choice={usePlaceChoice(true, onSet)} onClose={() => {}} />
);
const modal = (isVisible = true) =>
  inNavigation(
    withModals(
      <LocationSelectorModal
        isVisible={isVisible}
        onSet={onSet}
        onClose={() => {}}
        FindMeComponent={<FindMeLabel />}
      />,
    ),
  );

const field = () => screen.getByPlaceholderText('Start typing');
const doneButton = () => screen.getByRole('button', { name: 'Done' });
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * A string matches any part of the value, a pattern can be stricter. It polls, because the text
 * changes only after a lookup has ended.
 */
const waitForValue = (text: string | RegExp) => until(() => expect(field().props.value).toMatch(text));

describe('the place under the pin', () => {
  test('is the house at its coordinates, once they are known', async () => {
    // With empty coordinates there is nothing to look up, so no place is pinned and Done stays
    // disabled even though the map is visible.
    const { rerender } = renderInApp(overlay([]));
    press('Select Location on Map');
    expect(doneButton()).toBeDisabled();
    rerender(overlay(HOUSE));
    // The coordinates are known now but their address is not, so the field shows the loading text
    // instead of the typed one.
    expect(field().props.value).toBe('Loading...');
    expect(doneButton()).toBeDisabled();

    // The text under the pin has the house number first, while the chosen place below has it last.
    // The difference shows that `confirm` chooses by place id and takes the name from the place's
    // details, not from the pin.
    await waitForValue(/^\d+ Vi/);
    press('Done');
    await until(() => expect(onSet).toHaveBeenCalled());
    // `closeTo` with 2 digits accepts a difference below 0.005 degrees, since the address found
    // need not lie exactly at the pin.
    expect(onSet.mock.lastCall?.[0]).toMatchObject({
      humanized: expect.stringMatching(/^Vi.+ \d+$/),
      googlePlaceId: expect.stringContaining('solvena-belvento.'),
      location: { coordinates: [expect.closeTo(14.5655, 2), expect.closeTo(43.1913, 2)] },
    });
  });

  test('is a point without an address where there is no house, or when the lookup fails', async () => {
    const { rerender } = renderInApp(overlay(HOUSE));
    press('Select Location on Map');
    await waitForValue(/Vi/);
    // No address is found here, so the point itself is chosen. Its text is rounded to five
    // decimals without trailing zeros: 45.10000 becomes 45.1. The exact match below also proves
    // that no `googlePlaceId` is passed on.
    rerender(overlay(AT_SEA));
    await waitForValue('45.1,13.6');
    press('Done');
    await until(() => expect(onSet).toHaveBeenCalledTimes(1));
    expect(onSet).toHaveBeenCalledWith({
      humanized: '45.1,13.6',
      location: { type: 'Point', coordinates: AT_SEA },
    });

    // The hook remembers only the latest place, so moving back to HOUSE starts a new lookup, which
    // hits this fault. `findPlace` catches the error and returns the point.
    await stageFault(GEOCODING, { status: 500 });
    rerender(overlay(HOUSE));
    await waitForValue('43.1913,14.5655');
    press('Done');
    await until(() => expect(onSet).toHaveBeenCalledTimes(2));
    expect(onSet).toHaveBeenLastCalledWith({
      humanized: '43.1913,14.5655',
      location: { type: 'Point', coordinates: HOUSE },
    });
  });

  test('is the latest one, even if an earlier response arrives later', async () => {
    // Holds back the answer for HOUSE until `release()`, so that the later lookup for AT_SEA ends
    // first.
    const release = holdNext(jest.spyOn(geocoding, 'reverseGeocodeAddress'), 'result');
    const { rerender } = renderInApp(overlay(HOUSE));
    press('Select Location on Map');
    rerender(overlay(AT_SEA));
    await waitForValue('45.1,13.6');
    release();
    // The late answer needs time to arrive. Without this pause the check below would pass before a
    // wrong update could show.
    await pause();
    expect(field().props.value).toBe('45.1,13.6');
  });
});

test('a search starts when the rider stops typing, and a place whose details fail to load is not chosen', async () => {
  const requests = jest.spyOn(http, 'get');
  const { store } = renderInApp(overlay([]));
  // Four changes in a row without a wait stand for quick typing. They may cause one request in
  // total, which is checked below.
  for (const text of ['b', 'be', 'bel', 'belv']) fireEvent.changeText(field(), text);
  await until(() => screen.getByRole('button', { name: 'Belvento, Solvena, Italy' }));
  expect(requests).toHaveBeenCalledTimes(1);

  // The details fail for the first press only. The suggestion must stay in the list, because the
  // same row is pressed again to retry.
  await stageFault('GET maps.googleapis.com/maps/api/place/details/json', { status: 500 });
  press('Belvento, Solvena, Italy');
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  expect(onSet).not.toHaveBeenCalled();

  press('Belvento, Solvena, Italy');
  await until(() => expect(onSet).toHaveBeenCalled());
  expect(onSet).toHaveBeenCalledWith(
    expect.objectContaining({ humanized: 'Belvento, Solvena, Italy', googlePlaceId: 'solvena-belvento' }),
  );
});

test('a failed search can be retried, and an empty result is reported', async () => {
  // Only the first search fails. The retry succeeds but matches nothing, so one text covers both
  // the error and the empty result.
  await stageFault('GET maps.googleapis.com/maps/api/place/autocomplete/json', { status: 500 });
  renderInApp(overlay([]));
  fireEvent.changeText(field(), 'xyzzy');
  await until(() => screen.getByText('Tap to reload'));
  press(/Tap to reload/);
  await until(() => screen.getByText('No results found'));
});

test('"Find me" reads the position once at a time, and reports a failure', async () => {
  jest.spyOn(permissions, 'check').mockResolvedValue('granted');
  const read = jest.mocked(getPosition).mockRejectedValue(new Error('No fix'));
  const { store } = renderInApp(modal());
  // Both presses happen in the same turn, before the permission check can resolve, so the second
  // one comes while the first is still at work.
  press('Find Me');
  press('Find Me');
  await until(() =>
    expect(store.getState().notificationBar.errorMessage).toContain("couldn't get your location"),
  );
  expect(read).toHaveBeenCalledTimes(1);
});

describe('a chosen place whose details arrive late gives way when the rider', () => {
  const search = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('start typing...'), text);

  // Each row has a title, what the rider does while Castelmora's details are held back, and the
  // ids that `onSet` must have received at the end. Castelmora's id is in none of them.
  test.each<[string, () => void, string[]]>([
    ['types on', () => search('solv'), []],
    ['chooses another place', () => press('Porto Sabino, Solvena, Italy'), ['solvena-porto-sabino']],
    ['presses "Find me"', () => press('Find Me'), ['solvena-belvento']],
    ['closes the search', () => screen.rerender(modal(false)), []],
  ])('%s', async (_, goOn, chosenIds) => {
    jest.spyOn(permissions, 'check').mockResolvedValue('granted');
    jest.mocked(getPosition).mockResolvedValue(fix);
    renderInApp(modal());
    search('solvena');
    await until(() => screen.getByRole('button', { name: /^Castelmora/ }));
    // Set up after the search and just before the press, so that the held request is the one for
    // Castelmora's details.
    const release = holdNext(jest.spyOn(geocoding, 'fetchPlaceDetails'), 'result');
    press(/^Castelmora/);
    goOn();
    // Waits for the place that replaces Castelmora, if there is one, before the old details are
    // released. With no expected ids this passes at once.
    await until(() => expect(onSet).toHaveBeenCalledTimes(chosenIds.length));
    release();
    await pause();
    // Compares the complete list in order, so a late Castelmora would fail the test as an extra
    // id.
    expect(onSet.mock.calls.map(([{ googlePlaceId }]) => googlePlaceId)).toEqual(chosenIds);
  });
});

test('a form shows the chosen place, or places to choose from', () => {
  const onSetLocation = jest.fn();
  // `screen` refers to the latest render, so each call replaces what the queries below see. `town`
  // is declared further down, which works because it is read only when `choose` runs.
  const choose = (location: Location | undefined, isPlaceIdRequired: boolean, label?: string) =>
    renderInApp(
      <LocationSelector
        label={label}
        location={location}
        isPlaceIdRequired={isPlaceIdRequired}
        suggestions={[town, { ...town, humanized: 'The same' }]}
        onOpenSelector={() => {}}
        onSetLocation={onSetLocation}
        onRemoveLocation={() => {}}
      />,
    );
  const town = { humanized: 'Norwick, Eastshire, United Kingdom', googlePlaceId: 'norwick' };
  const point = { humanized: '1,2' };

  // The point has no `googlePlaceId`, so it does not count as a location when one is required, and
  // the form offers places instead.
  choose(point, true);
  expect(screen.getAllByRole('button')).toHaveLength(3);
  screen.getByText('Add Location');
  // The button's name leaves out the country, but the callback gets the whole town.
  press('Norwick, Eastshire');
  expect(onSetLocation).toHaveBeenCalledWith(town);

  // An empty label hides the text, whereas a missing one gives "Add Location".
  choose(undefined, false, '');
  expect(screen.queryByText('Add Location')).toBeNull();
  // The same point is accepted and shown as soon as no place id is required.
  choose(point, false);
  screen.getByDisplayValue('1,2');
  choose(town, true);
  screen.getByDisplayValue(town.humanized);
});
