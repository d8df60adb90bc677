/*
 * Feeds links to the handler and checks what becomes of them: opened at once, kept in the store
 * until sign-in, or refused with a logged reason. Most tests use a new store with nobody signed
 * in, so a link to a screen for members has to wait. The last two cover the link of a ride under
 * way and a waiting link that outlives a reset.
 */
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { RIDE_LINK } from '@/model/routes';
import * as links from '@/platform/links';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { reset } from '@/store/resetAction';
import { allowLogged } from '../../test/logged';
import { handleLink, keepWaitingLink, navigationParams } from './deepLinks';
import { receiveDeepLinks } from './receiveDeepLinks';

const CLUB = 'https://brumo.example/share/Club/42?route=Club&clubId=42';

afterEach(() => jest.restoreAllMocks());

// Values are not decoded, so 4%202 stays as it is. In the second row the later clubId wins and is
// cut at its second equals sign, giving '2', and what follows the second question mark is ignored,
// so the route remains Club.
it.each([
  ['/?route=Club&clubId=4%202', { route: 'Club', clubId: '4%202' }],
  ['/?route=Club&clubId=1&clubId=2=3&isOpen?route=Feed', { route: 'Club', clubId: '2', isOpen: undefined }],
])('reads %s as it stands', (url, params) => {
  expect(navigationParams(url)).toEqual(params);
});

// The columns are the link, what stays waiting and a part of the logged error. Club without a
// clubId is refused, but with one it waits. A link without a route is dropped silently, hence the
// empty reason.
it.each([
  ['https://brumo.example/club', '', 'missing query params'],
  ['/?route=AddEditBike&profileId=9', '', 'Unsupported dynamic link: /'],
  ['/?clubId=42', '', ''],
  ['/?route=RegisterFacebook', '', 'Unsupported dynamic link: /'],
  ['/?route=Club', '', 'Unsupported dynamic link: /'],
  ['/?route=Privacy', '/?route=Privacy', 'user not logged in'],
  ['/?route=Events', '/?route=Events', 'user not logged in'],
  [CLUB, CLUB, 'user not logged in'],
])('a visitor’s link %s leaves "%s" waiting', (url, waiting, reason) => {
  // Replaced so that the expected errors can be checked without reaching the real logger.
  const error = jest.spyOn(logger, 'error').mockImplementation();
  const { store } = createBrumoStore();
  handleLink(store, url);
  expect(store.getState().boot.dynamicLink).toBe(waiting);
  if (reason) expect(error).toHaveBeenCalledWith(expect.stringContaining(reason));
  else expect(error).not.toHaveBeenCalled();
});

it('opens a visitor’s screen at once', async () => {
  const navigate = jest.spyOn(TopLevelNavigation, 'navigate').mockImplementation();
  const params = { route: 'Login', from: 'mail' };
  // The returned parameters still hold the route and `from`, whereas the screen itself receives an
  // empty object, as the last expectation shows.
  expect(handleLink(createBrumoStore().store, '/?route=Login&from=mail')).toEqual(params);
  // The navigation is not immediate, so the pending timers have to run before it can be seen.
  await jest.runOnlyPendingTimersAsync();
  expect(navigate).toHaveBeenCalledWith('Login', {});
});

it('shows the ride under way from its notification, and reports no link', async () => {
  jest.spyOn(links, 'getInitialLink').mockResolvedValue(RIDE_LINK);
  const logEvent = jest.spyOn(usageAnalytics, 'logEvent');
  const { store } = createBrumoStore();
  const stop = receiveDeepLinks(store);
  // The initial link arrives through a promise. Moving the clock asynchronously lets it resolve
  // and be handled before the receiver is stopped.
  await jest.advanceTimersByTimeAsync(1_000);
  stop();
  expect(store.getState().tracking.isVisible).toBe(true);
  expect(logEvent).not.toHaveBeenCalled();
});

it('keeps a link waiting through the resets of a start and of a failed sign-in', () => {
  allowLogged('user not logged in');
  const { store } = createBrumoStore();
  // Has to be in place before the reset, since it is what carries the waiting link over into the
  // state after it.
  const stop = keepWaitingLink(store);
  handleLink(store, CLUB);
  store.dispatch(reset());
  expect(store.getState().boot.dynamicLink).toBe(CLUB);
  stop();
});
