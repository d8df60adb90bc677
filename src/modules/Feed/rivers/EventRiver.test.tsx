import { NavigationContainer } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import * as api from '@/api/events';
import { connectSession } from '@/api/sessionConnection';
import { configContext } from '@/core/config/ConfigProvider';
import { configService } from '@/core/config/configService';
import type { AppConfig } from '@/core/config/defaults';
import { EventStatus, PublishingStatus } from '@/model/entities';
import type { Event, RiderProfile } from '@/model/records';
import { keyValueStore } from '@/platform/keyValueStore';
import * as position from '@/shared/location/position';
import { domainActionCreators } from '@/store/domain';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { renderInApp } from '../../../../test/render';
import { EventRiverSwitcher } from './EventRiverSwitcher';
import { sortPriority } from './sortPriority';

const NOW = new Date(2027, 4, 2, 0, 20);
beforeEach(() => {
  jest.setSystemTime(NOW);
  jest.spyOn(position, 'getBestGuessUserCoordinates').mockResolvedValue({ latitude: 43, longitude: 14 });
});

const LAST_SEEN = 'river_events_last_seen';
const event = (id: string) => ({ id, title: id, startDate: NOW.getTime() }) as Event;
type EventsResponse = Awaited<ReturnType<typeof api.fetchEventsWithBounds>>;
const response = (...ids: string[]) => ({ data: { data: ids.map(event) } }) as unknown as EventsResponse;

const at = (lat: number) =>
  ({ location: { remoteResource: { geometry: { location: { lat, lng: 14 } } } } }) as Partial<RiderProfile>;

let riders = 0;
async function show(config: Partial<AppConfig>) {
  const rider = `rider ${++riders}`;
  connectSession({ getRiderId: () => rider, getAccessToken: () => '', refreshAccessToken: async () => null });
  const { store } = renderInApp(
    <configContext.Provider
      value={{ ...configService.unsafeConfig(), EVENT_RIVER_RSVP_BUTTONS: false, ...config }}
    >
      <NavigationContainer>
        <EventRiverSwitcher isReady />
      </NavigationContainer>
    </configContext.Provider>,
  );
  await act(async () => void store.dispatch(profileActionCreators.updateMyProfile(at(43))));
  return store;
}

test.each<[AppConfig['EVENT_RIVER_BEHAVIOR'], lastSeen: Date | null, isShown: boolean]>([
  ['never', null, false],
  ['daily', null, true],
  ['daily', new Date(2027, 4, 1, 23, 59), true],
  ['daily', new Date(2027, 4, 2, 0, 1), false],
  ['hourly', new Date(2027, 4, 1, 0, 20), true],
  ['hourly', new Date(2027, 4, 2, 0, 1), false],
  ['whenRecommended', null, false],
])('%s, last seen %s: shown %s', async (EVENT_RIVER_BEHAVIOR, lastSeen, isShown) => {
  jest.spyOn(api, 'fetchEventsWithBounds').mockResolvedValue(response('Rally'));
  jest.spyOn(api, 'getEventRecommendations').mockResolvedValue({ data: { recommendations: [] } } as never);
  await keyValueStore.set(LAST_SEEN, String(lastSeen?.getTime()));
  await show({ EVENT_RIVER_BEHAVIOR });
  expect(screen.queryByText('Rally') !== null).toBe(isShown);
  expect(await keyValueStore.get(LAST_SEEN)).toBe(String(isShown ? NOW.getTime() : lastSeen?.getTime()));
});

test('the results of overlapping searches are all shown, each once', async () => {
  const pending: ((found: EventsResponse) => void)[] = [];
  jest
    .spyOn(api, 'fetchEventsWithBounds')
    .mockImplementation(() => new Promise((done) => pending.push(done)));
  const store = await show({ EVENT_RIVER_BEHAVIOR: 'always' });
  await act(async () => void store.dispatch(profileActionCreators.updateMyProfile(at(44))));
  for (const respond of pending.toReversed())
    await act(async () => respond(response(`of ${pending.indexOf(respond)}`, 'Rally')));
  expect(pending.length).toBeGreaterThan(1);
  expect(screen.getAllByText(/^of \d$/)).toHaveLength(pending.length);
  screen.getByText('Rally');
});

test('an event is shown as the newest search found it', async () => {
  const search = jest.spyOn(api, 'fetchEventsWithBounds').mockResolvedValue(response('Rally'));
  const store = await show({ EVENT_RIVER_BEHAVIOR: 'always' });
  search.mockResolvedValue({
    data: { data: [{ ...event('Rally'), title: 'Rally, now on Sunday' }] },
  } as never);
  await act(async () => void store.dispatch(profileActionCreators.updateMyProfile(at(44))));
  screen.getByText('Rally, now on Sunday');
});

test('only an event that the rider can answer offers it, and one that is gone disappears', async () => {
  const details = { status: EventStatus.ACTIVE, endDate: NOW.getTime() + 1, ownerId: 'bo', rsvpStatus: null };
  const found = [
    { ...event('Rally'), ...details },
    { ...event('Mine'), ...details, ownerId: 'ada' },
    { ...event('Off'), ...details, status: EventStatus.CANCELLED },
  ];
  jest.spyOn(api, 'fetchEventsWithBounds').mockResolvedValue({ data: { data: found } } as never);
  const store = await show({ EVENT_RIVER_BEHAVIOR: 'always', EVENT_RIVER_RSVP_BUTTONS: true });
  act(() => void store.dispatch(profileActionCreators.updateMyProfile({ _id: 'ada' })));
  const count = (name: string) => screen.queryAllByRole('button', { name }).length;
  expect([count('RSVP for this event'), count('Invite riders')]).toEqual([1, 2]);
  act(() => void store.dispatch(domainActionCreators.markDeleted('events')('Rally')));
  expect([count('RSVP for this event'), count('Invite riders')]).toEqual([0, 1]);
});

test('events are in the order of their score', () => {
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const scored = sortPriority({
    ...event('Rally'),
    startDate: NOW.getTime() + 86_400_000,
    mediaGallery: { media: [], publishingStatus: PublishingStatus.PUBLISHED },
    rsvpCount: { accepted: 3, interested: 0, declined: 0 },
    reasons: ['CREATED_NEARBY', 'CREATED_BY_FOLLOWING'] as never,
  });
  expect(scored.sort).toBe(7_800);
});
