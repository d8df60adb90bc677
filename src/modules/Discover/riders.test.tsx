/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import type { RidingStyle } from '@/model/records';
import { blockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { searchService } from '@/shared/search/searchService';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../server/testServices';
import { actAs } from '../../../test/actAs';
import { localServices } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { until } from '../../../test/until';
import { AccountsV2 } from './AccountsV2';

const Stack = createNativeStackNavigator();
/**
 * The spy has no implementation of its own, so searches still run for real and are only recorded.
 */
const search = jest.spyOn(searchService, 'search');
const { store } = createBrumoStore();
/** This rider and the signed-in one have blocked each other. */
let rude: Phone;

beforeAll(async () => {
  const ada = await actAs('ada');
  const { body: styles } = await ada.request<RidingStyle[]>('GET v1/ridingstyles');
  const [enduro, trail] = ['Enduro', 'Trail'].map((name) => styles.find(({ style }) => style === name));
  // Signs up a rider and then sets the name and the riding styles with a profile update. Without
  // styles, as for Cruiser, the list is empty.
  const join = async (username: string, ...ridingStyles: (RidingStyle | undefined)[]): Promise<Phone> => {
    const rider = await localServices.signUp(username);
    await rider.command(ActionTypes.PROFILE_VIEW_UPDATE, { username, ridingStyles });
    return rider;
  };
  await ada.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Ada' });
  const friend = await join('Friend', enduro);
  await join('Stranger', trail, enduro);
  await join('Cruiser');
  rude = await join('Rude', enduro);
  // The latitude of 0 is a falsy number that must still count as a position; it comes back as
  // `0,14.5` in the search parameters.
  const home = { remoteResource: { geometry: { location: { lat: 0, lng: 14.5 } } } };
  // The follow of Friend is put into the app's store only. No follow command is sent for it, which
  // matters for the count of follows at the end of the test.
  store.dispatch(
    profileActionCreators.updateMyProfile({
      _id: ada.id,
      location: home,
      following: [{ _id: friend.id }],
      availableRidingStyles: styles,
    }),
  );
});

/** Expects one search with this query, and these riders as its results. */
async function expectSearch(index: string, query: string, params: object, riders: readonly string[]) {
  // The names are looked up in this fixed order, so `riders` has to be given in the same order and
  // says nothing about the order on the screen.
  await until(() => {
    const names = ['Ada', 'Friend', 'Stranger', 'Cruiser', 'Rude'].filter((name) => screen.queryByText(name));
    expect(names).toEqual(riders);
  });
  // Comparing the whole list of calls also fails on an extra search. Clearing it afterwards lets
  // each step count only its own.
  expect(search.mock.calls).toEqual([[index, query, expect.objectContaining(params)]]);
  search.mockClear();
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('suggestions leave out whom I follow, and a search or a filter shows everybody', async () => {
  renderInApp(
    <blockedProfilesContext.Provider
      value={{
        youBlocked: [],
        blockedYou: [],
        both: [{ _id: rude.id, username: 'Rude' }],
        block: jest.fn(),
        unblock: jest.fn(),
      }}
    >
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Find" component={AccountsV2} />
        </Stack.Navigator>
      </NavigationContainer>
    </blockedProfilesContext.Provider>,
    store,
  );
  const nearHome = { aroundLatLng: '0,14.5', facetFilters: undefined };
  // Friend is missing as a followed rider, Rude as a blocked one, and Ada as the signed-in rider.
  await expectSearch('profile-alive', '', nearHome, ['Stranger', 'Cruiser']);

  press('Riding styles');
  fireEvent.press(screen.getByRole('checkbox', { name: 'Enduro' }));
  // The filter needs the id of the style, which the server assigned, so it is looked up by name in
  // the store.
  const [enduro] = store.getState().myProfile.availableRidingStyles.filter(({ style }) => style === 'Enduro');
  const filtered = { ...nearHome, facetFilters: [[`ridingStyles:${enduro?._id}`]] };
  // With a filter, Friend appears although followed. Cruiser has no styles, and Rude stays hidden
  // despite having Enduro.
  await expectSearch('profile', '', filtered, ['Friend', 'Stranger']);

  const type = (text: string) =>
    fireEvent.changeText(screen.getByPlaceholderText('Search riders in BRUMO'), text);
  type('crui');
  // Only the filter is compared here, as `objectContaining` ignores parameters that are not
  // listed.
  const anywhere = { facetFilters: filtered.facetFilters };
  // The text matches Cruiser, but the Enduro filter is still active and excludes that rider.
  await expectSearch('profile', 'crui', anywhere, []);
  // The reset has to clear both the text and the filter, since either one alone would keep the
  // suggestions away.
  press('Reset search filters');
  await expectSearch('profile-alive', '', nearHome, ['Stranger', 'Cruiser']);

  // A rider who was just followed stays in the list, so that it can be undone.
  fireEvent.press(screen.getAllByText('FOLLOW')[0] as ReactTestInstance);
  screen.getByText('FOLLOWING');
  screen.getByText('Stranger');
  // Waits until the follow has reached the server. The table then holds one row, for Stranger.
  await until(() => localServices.services.tables.follows.values().length === 1);

  // The only rider with this name is the signed-in one, who is left out of search results too.
  type('ada');
  await until(() => screen.getByText('No results found'));
});
