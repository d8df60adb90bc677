/*
 * Drives the real navigators through `TopLevelNavigation`, taps and a simulated Back button, and
 * checks which route is in front, what its title is and what was reported. Route keys are the main
 * evidence: the same key means that an open screen was gone back to, a different one that a screen
 * was added. Most tests open the app as a signed-in rider; those about errors and back presses use
 * small route tables of their own, and those about visitors use `SignedOutStack`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { logger } from '@/core/logger';
import { Themes } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import type { BackPressHandler } from '@/platform/backButton';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { useBackButton } from '@/shared/navigation/useBackButton';
import { premiumThemeConfigs } from '@/shared/theme/premiumTheme';
import { allowLogged } from '../../test/logged';
import { renderInApp } from '../../test/render';
import { AppNavigationContainer } from './AppNavigationContainer';
import { RootNavigator } from './RootNavigator';
import { RouteStack } from './RouteStack';
import { rootRoutes } from './rootRoutes';
import { SignedOutStack } from './SignedOutStack';

/** Android's Back button: calls the newest handler first. */
const mockPhone = { handlers: [] as BackPressHandler[], unhandled: (() => false) as BackPressHandler };
// Jest moves this call above the imports, and lets the factory refer to outer variables if their
// names begin with `mock`. Hence the name `mockPhone`, which is read only when a handler is
// registered or removed.
jest.mock('@/platform/backButton', () => ({
  onBackPress(handler: BackPressHandler) {
    mockPhone.handlers.unshift(handler);
    return () => {
      mockPhone.handlers = mockPhone.handlers.filter((other) => other !== handler);
    };
  },
  onUnhandledBackPress(goBack: BackPressHandler) {
    mockPhone.unhandled = goBack;
  },
}));
// The feed would request posts.
jest.mock('@/modules/Feed/FeedScreen', () => ({ FeedScreen: () => null }));
jest.mock('@/modules/Feed/PostList', () => ({ PostList: () => null }));
/**
 * `some` stops at the first handler that returns true, and `unhandled` is asked only if none does.
 * The result tells whether the app has used the press.
 */
const pressBack = () =>
  act(async () => mockPhone.handlers.some((handle) => handle()) || mockPhone.unhandled());

const open = (viewedTutorial: boolean | null | undefined = true) =>
  renderInApp(
    <AppNavigationContainer>
      <RootNavigator viewedTutorial={viewedTutorial} />
    </AppNavigationContainer>,
  );
const navigate = (name: string, params?: object) =>
  act(async () => TopLevelNavigation.navigate(name, params));
const push = (name: string, params?: object) => act(async () => TopLevelNavigation.push(name, params));
const current = () => TopLevelNavigation.getActiveRoute();
/** The title of the screen in front. */
const title = () => screen.getAllByRole('heading').at(-1)?.props.children;

// Names are cut after 17 characters: `Seventeen letters` has exactly 17 and stays whole, while
// `Maximilian of Hillside` ends after `Hil`. The `#` of a hashtag counts too, which leaves 16 for
// the word. The last two rows cover an empty title, which gets the default one, and a
// percent-encoded title.
test.each([
  ['Comments', { authorName: 'Maximilian of Hillside' }, "Maximilian of Hil...'s Post"],
  ['Comments', { authorName: 'Seventeen letters' }, "Seventeen letters's Post"],
  ['Comments', {}, 'Comments'],
  ['Post', { postType: 'club-posts' }, 'Club post'],
  ['Post', { postType: 'activities' }, 'Ride'],
  ['Post', undefined, 'Post'],
  ['AddEditClub', { addClub: true }, 'Add Club'],
  ['AddEditClub', { clubId: 'x' }, 'Edit Club'],
  ['AddEditClub', undefined, 'Edit Club'],
  ['HashtagFeed', { hashtag: 'Sunday' }, '#sunday'],
  ['HashtagFeed', { hashtag: 'MotorcycleAdventures' }, '#motorcycleadvent...'],
  ['LocationFeed', { humanized: 'Kirkby under the Hill' }, 'Kirkby under the ...'],
  ['EventActivity', { eventTitle: '' }, 'Event Activity'],
  ['EventActivity', { eventTitle: 'A%20ride to the lighthouse' }, 'A ride to the lighthouse'],
])('%s with %p is called %p', async (name, params, expected) => {
  // Nobody is signed in, and one club has no id.
  allowLogged('current user id', 'Invalid ref supplied');
  open();
  await navigate(name, params);
  screen.getByRole('heading', { name: expected });
});

// Only an explicit false leads to the onboarding. With null or undefined the rider starts at the
// feed, like one who has seen the tutorial.
test.each([
  [false, 'Onboarding'],
  [true, 'FeedStack'],
  [null, 'FeedStack'],
  [undefined, 'FeedStack'],
])('a rider whose viewedTutorial is %p starts at %s', async (viewedTutorial, expected) => {
  open(viewedTutorial);
  // The first-run setup is still loading.
  await act(async () => {});
  expect(current()?.name).toBe(expected);
});

/**
 * Kept outside of the component, so that the test can repair the engine while the failed screen is
 * open.
 */
const engine = { isStuck: true };
function Ride() {
  if (engine.isStuck) throw new Error('The piston is stuck');
  return <Text>Off we go</Text>;
}
const Garage = () => <Text>Garage</Text>;

test('a screen that fails can be left and drawn again, and the others stay', async () => {
  const logError = jest.spyOn(logger, 'error').mockReturnValue();
  allowLogged('The piston is stuck');
  const routes = {
    Garage: { screen: Garage },
    Ride: { screen: Ride, options: { headerShown: false } },
  };
  renderInApp(
    <AppNavigationContainer>
      <RouteStack routes={routes} />
    </AppNavigationContainer>,
  );

  await navigate('Ride');
  expect(logError).toHaveBeenCalledTimes(1);
  // The route hides its header, so the way back has to come from what is drawn in place of the
  // failed screen.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Back' })));
  expect(current()?.name).toBe('Garage');

  // The engine is still stuck, so the screen fails again. After the repair, a tap on reload has to
  // draw it without leaving the route.
  await navigate('Ride');
  engine.isStuck = false;
  fireEvent.press(screen.getByRole('button', { name: /Tap to reload/ }));
  screen.getByText('Off we go');
});

test('each screen that the rider opens is reported to the analytics', async () => {
  const events = jest.spyOn(usageAnalytics, 'logEvent').mockReturnValue();
  const views = jest.spyOn(usageAnalytics, 'logScreenView').mockReturnValue();
  open();
  await navigate('Post', { postId: 'a' });
  // Changes the params of the open `Post` and adds no screen. The name in front stays the same, so
  // four steps give three reports.
  await navigate('Post', { postId: 'b' });
  await pressBack();
  await navigate('Clubs');
  const names = events.mock.calls.map(([name]) => name);
  expect(names.filter((name) => name.startsWith('navigated'))).toEqual([
    'navigated_to_post',
    'navigated_to_feedstack',
    'navigated_to_clubstack',
  ]);
  expect(views.mock.calls).toEqual([
    ['Post', 'Post'],
    ['FeedStack', 'FeedStack'],
    ['ClubStack', 'ClubStack'],
  ]);
});

test('a tab is unmounted when the rider leaves it', async () => {
  open();
  fireEvent.press(screen.getByRole('tab', { name: 'Clubs' }));
  expect(title()).toBe('Clubs');
  // A mounted route keeps its key. A new key on the return to the tab shows that the first Clubs
  // screen was dropped, not hidden.
  const { key } = current() ?? {};
  await act(async () => fireEvent.press(screen.getByRole('tab', { name: 'Meet ups' })));
  // One heading in all: a Clubs tab that was still mounted would add its own.
  expect(screen.getAllByRole('heading').map(({ props }) => props.children)).toEqual(['Explore']);
  fireEvent.press(screen.getByRole('tab', { name: 'Clubs' }));
  expect(current()?.key).not.toBe(key);
});

test('opening a screen that is open goes back to it; each rider has a screen, and `push` always adds one', async () => {
  open();
  await navigate('Post', { postId: 'a' });
  const post = current()?.key;
  await navigate('Profile', { profileId: 'lena' });
  const lena = current()?.key;
  await navigate('Profile', { profileId: 'tomas' });
  expect(current()?.key).not.toBe(lena);
  // `lena` is beneath `tomas` now, so this closes `tomas` and adds nothing. The `push` after it
  // puts a second `lena` on top of the first, and Back removes that one.
  await navigate('Profile', { profileId: 'lena' });
  expect(current()?.key).toBe(lena);
  await push('Profile', { profileId: 'lena' });
  expect(current()?.key).not.toBe(lena);
  await pressBack();
  expect(current()?.key).toBe(lena);

  // `Post` is at the bottom, right above the tabs, and has no `record`. It gets the new params,
  // and the profile above it is closed, so a single press of Back then reaches the feed.
  await navigate('Post', { postId: 'b' });
  expect(current()).toMatchObject({ key: post, params: { postId: 'b' } });
  await pressBack();
  expect(current()?.name).toBe('FeedStack');
});

test('a form is gone back to for the same record, and otherwise opened anew', async () => {
  allowLogged('current user id', 'Invalid ref supplied');
  open();
  await navigate('AddEditClub', { clubId: 'a' });
  const edited = current()?.key;
  // Covers the form, so that it has to be found beneath another screen.
  await navigate('Privacy');
  await navigate('AddEditClub', { clubId: 'a' });
  expect(current()?.key).toBe(edited);
  await navigate('AddEditClub', { addClub: true });
  const added = current()?.key;
  // Without a `clubId` each request gets an id of its own, so the second new club does not land in
  // the form of the first. With the edited club that makes three keys.
  await navigate('AddEditClub', { addClub: true });
  expect(new Set([edited, added, current()?.key]).size).toBe(3);
});

const handleBackPress = jest.fn(() => false);
function Editor() {
  useBackButton(handleBackPress);
  return null;
}
const Page = () => null;

test('a screen that handles the back press stays open; others close, until the first is in front', async () => {
  renderInApp(
    <AppNavigationContainer>
      <RouteStack routes={{ List: { screen: Page }, Editor: { screen: Editor }, Help: { screen: Page } }} />
    </AppNavigationContainer>,
  );
  await navigate('Editor');
  handleBackPress.mockReturnValueOnce(true);
  await pressBack();
  expect(current()?.name).toBe('Editor');

  await navigate('Help');
  await pressBack();
  expect(current()?.name).toBe('Editor');
  // Still the one call from the first press: `Editor` stays mounted beneath `Help`, but its
  // handler must not run while it is covered.
  expect(handleBackPress).toHaveBeenCalledTimes(1);

  await pressBack();
  expect(current()?.name).toBe('List');
  // With `List` alone in the stack nobody takes the press, and false leaves it to the phone.
  expect(await pressBack()).toBe(false);
});

test('visitors have dark headers in the light theme too, and a way back from all but the first screen', async () => {
  renderInApp(
    <AppNavigationContainer themePreference={Themes.light}>
      <SignedOutStack />
    </AppNavigationContainer>,
  );
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
  await navigate('Login');
  // The container asks for the light theme, yet the title must have the header colour of the dark
  // one.
  expect(screen.getByText('Login', { exact: true })).toHaveStyle({
    color: premiumThemeConfigs.dark.headerText,
  });
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(current()?.name).toBe('Landing');
});

test('after a logout a visitor is at the start, whatever screen the rider left from', async () => {
  const { rerender } = open();
  await navigate('Privacy');
  // Only the navigator is exchanged, inside the same container. `Privacy` was in front until then
  // and must not survive in the new stack.
  rerender(
    <AppNavigationContainer>
      <SignedOutStack />
    </AppNavigationContainer>,
  );
  await act(async () => {});
  expect(current()?.name).toBe('Landing');
  // False shows that no screen of the rider is left beneath `Landing`.
  expect(await pressBack()).toBe(false);
});

// A route that is added to `rootRoutes` but not to `SignedInRoutes` appears in this list and fails
// the test. The opposite case, a name without a screen, is not noticed here.
test('the list of routes has every screen: by it, links know whether to wait for the sign-in', () => {
  // The exception is the second name of a screen, for mentions.
  expect(Object.keys(rootRoutes).filter((name) => !Object.hasOwn(SignedInRoutes, name))).toEqual(['Event']);
});
