/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { RequestFailure } from '@/api/http';
import * as profiles from '@/api/profiles';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { DomainObjects, GarageLocations } from '@/model/entities';
import { signInWithCustomToken } from '@/platform/authentication';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { blockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { actionCreators as session } from '@/store/auth/authSlice';
import { domainActionCreators } from '@/store/domain';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../../server/testServices';
import { actAs, switchRider } from '../../../../test/actAs';
import { localServices } from '../../../../test/localServices';
import { renderInApp } from '../../../../test/render';
import { until } from '../../../../test/until';
import { withModals } from '../../../../test/withModals';
import { BikeShowcase } from './BikeShowcase';
import { ClubsSection } from './ClubsSection';
import { Profile } from './Profile';

/**
 * Holds the page under test and one target of its tiles, so a test can follow only the "Gear List"
 * tile.
 */
const Stack = createNativeStackNavigator<Pick<SignedInParams, 'Profile' | 'GearList'>>();
/**
 * Prints the parameters it receives, so that a test can read what a tile passed to `navigate`.
 */
const GearList = ({ route }: { route: { params: unknown } }) => (
  <Text>{`Gear of ${JSON.stringify(route.params)}`}</Text>
);

/**
 * Signed up once and shared by all tests below. Ada is the default viewer, Bert the other rider.
 */
let ada: Phone;
let bert: Phone;
beforeAll(async () => {
  ada = await actAs('ada');
  bert = await localServices.signUp('bert');
  await signInWithCustomToken(ada.session.firebaseToken ?? '');
});
// Runs even if a test fails before its end, so a fake clock can't leak into the next test, whose
// `until` would then wait in vain.
afterEach(() => jest.useRealTimers());

/**
 * One store serves all tests, so whatever a test dispatches is still there in the next. That is
 * why tests use ids of their own, such as `eve` or `nobody`, or reset what they depend on.
 */
const { store } = createBrumoStore();

/**
 * Renders the page of `profileId` as the rider `as` sees it. The blocks go straight into the
 * context, so no test has to create them on the server.
 */
function open(
  profileId: string,
  { as = ada, youBlocked = [] as string[], blockedYou = [] as string[] } = {},
) {
  // The rider of the requests, the session and the rider's own profile have to change together,
  // and before rendering. Otherwise the first render would mix two riders and could take a visitor
  // for the owner.
  switchRider(as);
  store.dispatch(session.loginSuccess(as.session));
  store.dispatch(profileActionCreators.updateMyProfile({ _id: as.id }));
  const riders = (ids: readonly string[]) => ids.map((_id) => ({ _id, username: _id }));
  const blocks = { youBlocked: riders(youBlocked), blockedYou: riders(blockedYou), both: [] };
  return renderInApp(
    withModals(
      <blockedProfilesContext.Provider value={{ ...blocks, block: jest.fn(), unblock: jest.fn() }}>
        <NavigationContainer initialState={{ routes: [{ name: 'Profile', params: { profileId } }] }}>
          <Stack.Navigator>
            <Stack.Screen name="Profile" component={Profile} />
            <Stack.Screen name="GearList" component={GearList} />
          </Stack.Navigator>
        </NavigationContainer>
      </blockedProfilesContext.Provider>,
    ),
    store,
  );
}

// The same deleted rider is used in each row, so the rows also check precedence: a block wins over
// the deletion, and in the first row, where both have blocked each other, the viewer's own block
// wins.
test.each([
  ['whom I blocked', { youBlocked: ['eve'], blockedYou: ['eve'] }, /^You've blocked this user/],
  ['who blocked me', { blockedYou: ['eve'] }, 'Profile not found'],
  ['who is gone', {}, 'Profile has been deleted'],
])('the page of a rider %s shows why it cannot be opened', (_, blocks, message) => {
  store.dispatch(
    domainActionCreators.profile.updateProfile({ _id: 'eve', isDeleted: true, followersCount: 3 }),
  );
  // Nothing is awaited: the reason follows from the store and the context alone, so it must be
  // there on the first render.
  open('eve', blocks);
  screen.getByText(message);
  // The three followers set above would give `Stats` a number to show. Their absence proves that
  // the header wasn't rendered at all.
  expect(screen.queryByText('followers')).toBeNull();
});

// The two rows take different paths: a 404 becomes a disabled reason and replaces the whole page,
// while a 500 stays an error that is shown on the page.
test.each([
  ['who is unknown', 404, 'Profile not found'],
  ['whom the server fails to send', 500, 'An unexpected problem occurred'],
])('the page of a rider %s shows an error after a while', async (_, status, message) => {
  jest.useFakeTimers();
  // An id for each status keeps the failure of one row out of the other, as both use the same
  // store.
  const id = `rider${status}`;
  // A feed had the name already.
  store.dispatch(domainActionCreators.profile.updateProfile({ _id: id, username: 'Nils' }));
  open(id);
  const failure = new RequestFailure('refused', '/profiles', undefined, { status, headers: {}, data: null });
  act(() => void store.dispatch(domainActionCreators.profile.setFetchError(id, failure)));
  // The error must be held back for about five seconds: it is still hidden after 4,900 ms and
  // visible after 5,100 ms.
  act(() => jest.advanceTimersByTime(4_900));
  expect(screen.queryByText(message)).toBeNull();
  await act(async () => jest.advanceTimersByTime(200));
  screen.getByText(message);
});

test('only an existing rider has an empty list of posts', async () => {
  // Compares with `false` because a feed that was never requested has no entry, and `undefined`
  // must not pass for loaded.
  const isFeedLoaded = (id: string) => store.getState().feed[`profile:${id}:posts`]?.loading === false;
  open('nobody');
  // Without this wait the next check would prove nothing, since the text is also missing while the
  // posts are loading.
  await until(() => expect(isFeedLoaded('nobody')).toBe(true));
  expect(screen.queryByText('This rider has no posts yet')).toBeNull();
  // Removes the first page, so that the queries below can't find anything of it.
  screen.unmount();
  open(bert.id);
  await until(() => screen.getByText('This rider has no posts yet'));
});

test("the rider's own page shows why it could not be loaded, and can be reloaded", async () => {
  // Earlier tests may have loaded Ada's profile into the shared store. This marks it as not
  // loaded, since the error only takes the place of a profile that has never arrived.
  store.dispatch(profileActionCreators.updateMyProfile({ initial: true }));
  jest.useFakeTimers();
  const requests = jest.spyOn(profiles, 'fetchMyProfile').mockRejectedValue(new Error('refused'));
  open(ada.id);
  // Goes past the five seconds for which an error is held back.
  await act(async () => jest.advanceTimersByTime(5_100));
  // The real request and the real clock must be back before the press: the reload has to reach the
  // local server, and `until` needs time to pass.
  requests.mockRestore();
  jest.useRealTimers();
  fireEvent.press(screen.getByText('Tap to reload'));
  // Needs both ownership and a loaded profile, so it proves that the reload succeeded.
  await until(() => screen.getByText('Tap to select skills'));
});

/**
 * `shown` filters this list, so the expected arrays follow the order here and not the one on the
 * page.
 */
const sections = [
  'Garage',
  'Tap to select skills',
  'No skills chosen',
  'Gear List',
  'Wishlist',
  'Rides',
  'Events',
  'FOLLOW',
  'chat',
];

// Ada gets a single piece of gear and nothing else, so that for a visitor exactly one of the four
// tiles has a count above zero.
test('a page shows its owner what to add, and others only what there is', async () => {
  await ada.command(ActionTypes.GARAGE_PRODUCT_UPDATE, {
    clientId: 'jacket',
    productType: DomainObjects.Gear,
    location: GarageLocations.INVENTORY,
    turs: {},
    payload: { name: 'Old jacket', description: 'Of leather' },
  });
  const shown = () => sections.filter((text) => screen.queryByText(text));

  open(ada.id);
  await until(() => screen.getByText('Tap to select skills'));
  expect(shown()).toEqual(['Garage', 'Tap to select skills', 'Gear List', 'Wishlist', 'Rides', 'Events']);
  screen.unmount();

  open(ada.id, { as: bert });
  // This text appears only once the profile is loaded. Reading the sections earlier would find
  // them missing for the wrong reason.
  await until(() => screen.getByText('No skills chosen'));
  expect(shown()).toEqual(['No skills chosen', 'Gear List', 'FOLLOW', 'chat']);
  // Checks the whole way from the tile to the next screen, including the id of the owner rather
  // than of the viewer.
  fireEvent.press(screen.getByText('Gear List'));
  await until(() => screen.getByText(`Gear of {"profileId":"${ada.id}"}`));
});

test('bikes that the profile counts but does not contain are fetched and shown after the others', async () => {
  const carl = await localServices.signUp('carl');
  const bike = (clientId: string) => ({ clientId, year: '2020', make: 'Vantera', model: clientId });
  for (const clientId of ['Aspro', 'Brio', 'Corsa'])
    await carl.command(ActionTypes.GARAGE_PRODUCT_UPDATE, {
      clientId,
      productType: DomainObjects.Bike,
      location: GarageLocations.INVENTORY,
      turs: {},
      payload: bike(clientId),
    });
  // Three bikes are counted but only one is contained, and that gap of two is what makes the
  // showcase fetch the rest.
  const previews = { Bike: { count: 3, details: [bike('Brio')] } };
  store.dispatch(domainActionCreators.profile.updateProfile({ _id: carl.id, previews }));
  store.dispatch(profileActionCreators.updateMyProfile({ _id: bert.id }));
  renderInApp(
    <NavigationContainer>
      <BikeShowcase profileId={carl.id} />
    </NavigationContainer>,
    store,
  );
  const shown = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
  // The bike that is already known has to be there at once, before any answer from the server.
  expect(shown()).toEqual(['2020 Vantera Brio']);
  // Brio was created second but stays first, and isn't repeated although the server has it too.
  // The fetched bikes must not move what the rider is already looking at.
  await until(() =>
    expect(shown()).toEqual(['2020 Vantera Brio', '2020 Vantera Aspro', '2020 Vantera Corsa']),
  );
});

// In the first row five of six clubs fit, which leaves 6 - 5 = 1 for "MORE". In the second, four
// of nine are not archived, so all four are shown and there is no "MORE".
test.each([
  [6, 6, ['Club 6', 'Club 5', 'Club 4', 'Club 3', 'Club 2', '1', 'MORE ›']],
  [9, 4, ['Club 4', 'Club 3', 'Club 2', 'Club 1']],
])('of %i clubs, %i of them not archived, the top ones are shown', async (count, open, expected) => {
  const club = (number: number) => ({
    name: `Club ${number}`,
    sortPriority: number,
    archived: number > open,
  });
  const clubs = Array.from({ length: count }, (_, index) => [`club${index}`, club(index + 1)]);
  localServices.services.database.set(`/clubs/users/${ada.id}`, Object.fromEntries(clubs));
  // The count includes archived clubs. Taking it for the number left would announce 9 - 4 = 5 more
  // clubs in the second row.
  const previews = { Club: { count, details: [] } };
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id, previews }));
  renderInApp(
    <NavigationContainer>
      <ClubsSection profileId={ada.id} />
    </NavigationContainer>,
    store,
  );
  await until(() => screen.getByText('Club 2'));
  // `^\d$` finds the number of further clubs, which stands in a text of its own. The template
  // makes strings of all children, so that numbers compare equal too.
  const texts = screen.getAllByText(/Club|MORE|^\d$/).map(({ props }) => `${props.children}`);
  expect(texts).toEqual(expected);
});
