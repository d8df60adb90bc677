import { DomainObjects } from '@/model/entities';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { Analytics, logProfileCrudEvent, Prefixes } from './analytics';
import { identityActions, parametricActions } from './analyticsEvents';
import { EventSender } from './eventSender';
import { logger } from './logger';

jest.mock('@/platform/usageAnalytics');

const { logEvent, setUserProperty, setUserProperties } = jest.mocked(usageAnalytics);
const sent = () => logEvent.mock.calls;

beforeEach(() => jest.clearAllMocks());

test.each([
  ['post_like', Analytics.logEvent(Prefixes.POST).like()],
  ['screen_loaded', Analytics.logEvent(Prefixes.SCREEN).loaded()],
  ['screen_loaded_club_member_list', Analytics.logEvent(Prefixes.SCREEN).loaded('club member-list')],
  ['screen_loaded_caf', Analytics.logEvent(Prefixes.SCREEN).loaded('/café.')],
  ['forgot_password', Analytics.logEvent(Prefixes.FORGOT_PASSWORD)],
  ['profile_Wishlist_viewList', Analytics.logEvent(Prefixes.PROFILE).Wishlist_viewList()],
])('the name %s', (name, event) => {
  event.send().times(3);
  expect(sent()).toEqual([
    [name, undefined],
    [name, undefined],
    [name, undefined],
  ]);
});

test('what is wrong with an event is logged, and never fails its caller', () => {
  const log = jest.spyOn(logger, 'log').mockImplementation();
  Analytics.logEvent(Prefixes.NAVIGATED).to('a_route_of_20_letter').send();
  expect(sent()).toEqual([]);
  // @ts-expect-error: no such prefix
  expect(Analytics.logEvent('toString')).toBeUndefined();
  expect(log).toHaveBeenCalledTimes(2);
  // @ts-expect-error: no such action
  expect(Analytics.logEvent(Prefixes.RIDER).like).toBeUndefined();
});

test('Google Analytics takes the name of every event', () => {
  const log = jest.spyOn(logger, 'log').mockImplementation();
  for (const [prefix, actions] of Object.entries({ ...identityActions, ...parametricActions }))
    for (const action of actions) new EventSender(prefix, action).send();
  expect(log).not.toHaveBeenCalled();
});

test('an event carries its first 25 parameters, without the empty ones and with texts cut', () => {
  const warn = jest.spyOn(logger, 'warn').mockImplementation();
  const parameters = Object.fromEntries(Array.from({ length: 30 }, (_, index) => [`p${index}`, index]));
  Analytics.logEvent(Prefixes.COMPOSE).sendWithParameters({ ...parameters, p0: 'x'.repeat(150), p2: null });
  const received = sent()[0]?.[1];
  expect(Object.keys(received ?? {})).toHaveLength(24);
  expect(received).toMatchObject({ p0: 'x'.repeat(99), p1: 1, p24: 24 });
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('supplied: 30 for: compose'));
});

test('the context of a prefix is sent with its events on request, until another one is set', () => {
  const refine = () =>
    Analytics.logEvent(Prefixes.SEARCH)
      .refinement()
      .sendWithParameters({ index: 'clubs' }, { applyContext: true });
  Analytics.setContext(Prefixes.SEARCH, { index: 'riders', text: 'ada' });
  refine();
  Analytics.setContext(Prefixes.FEED, {});
  refine();
  expect(sent().map(([, parameters]) => parameters)).toEqual([
    { index: 'clubs', text: 'ada' },
    { index: 'clubs' },
  ]);
});

test('user properties are short texts', () => {
  Analytics.setUserProperty('', 'x');
  Analytics.setUserProperty('place', null);
  expect(setUserProperty.mock.calls).toEqual([['place', '']]);
  Analytics.setUserProperties({
    isBeta: false,
    ['n'.repeat(30)]: 'v'.repeat(40),
    broken: Object.create(null),
  });
  expect(setUserProperties).toHaveBeenCalledWith({ isBeta: 'false', ['n'.repeat(24)]: 'v'.repeat(36) });
});

test('each change of a profile or a garage is an event of its own', () => {
  const trail = { _id: '1', style: 'Trail' };
  const road = { _id: '2', style: 'Road' };
  const before = {
    username: 'ada',
    bio: 'Hi',
    location: { humanized: 'Norwick' },
    ridingStyles: [trail, road],
  };
  const { ridingStyles: _, ...same } = before;
  Analytics.logProfileUpdateEvent(
    { ...same, ridingStylesObj: [road, trail], location: { humanized: '' } },
    before,
  );
  logProfileCrudEvent(DomainObjects.Club, 'view');
  expect(sent()).toEqual([]);

  Analytics.logProfileUpdateEvent(
    { ...same, bio: 'Hello', ridingStylesObj: [road], location: { humanized: 'Eastby' } },
    before,
  );
  logProfileCrudEvent(DomainObjects.Bike, 'view', { profileId: '1' });
  expect(sent()).toEqual([
    ['profile_update_bio', { bio: 'Hello' }],
    ['profile_update_location', { humanized: 'Eastby' }],
    ['profile_update_riding_styles', { ridingStyles: 'Road' }],
    ['profile_Bike_view', { params: { profileId: '1' } }],
  ]);
});
