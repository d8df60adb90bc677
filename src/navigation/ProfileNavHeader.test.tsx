/*
 * Renders the profile header in a real stack, with the block list replaced by a fake, and checks
 * which buttons it offers as the store's profiles change. It then walks through blocking: menu
 * entry, confirmation, return to the previous screen, call to block. The order of the store
 * updates matters, because the same profile is first unloaded, then the rider's own, then somebody
 * else's.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as actionSheet from '@/platform/actionSheet';
import * as alerts from '@/platform/alerts';
import { blockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { domainActionCreators } from '@/store/domain';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { renderInApp } from '../../test/render';
import { withModals } from '../../test/withModals';
import { ProfileNavHeader } from './ProfileNavHeader';

const Stack = createNativeStackNavigator();
const Below = () => null;

test('a rider is blocked from their page after a confirmation, and after the page has closed', async () => {
  const navigation = createNavigationContainerRef();
  // Records the route at the moment block runs. The route at the end of the test could not tell
  // whether the page closed before or after that call.
  let routeAtBlock: string | undefined;
  const block = jest.fn(async () => {
    routeAtBlock = navigation.getCurrentRoute()?.name;
  });
  const noBlocks = { youBlocked: [], blockedYou: [], both: [] };
  // Feed lies below the profile, so goBack has a screen to return to.
  const routes = [{ name: 'Feed' }, { name: 'Profile' }];
  const { store } = renderInApp(
    withModals(
      <blockedProfilesContext.Provider value={{ ...noBlocks, block, unblock: jest.fn() }}>
        <NavigationContainer ref={navigation} initialState={{ index: 1, routes }}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Feed" component={Below} />
            <Stack.Screen name="Profile">
              {() => <ProfileNavHeader params={{ profileId: 'bert' }} />}
            </Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </blockedProfilesContext.Provider>,
    ),
  );
  const buttons = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
  // The profile has not loaded yet.
  expect(buttons()).toEqual(['Back']);
  act(() => void store.dispatch(profileActionCreators.updateMyProfile({ _id: 'bert' })));
  expect(buttons()).toEqual(['Back', 'Settings']);
  // With ada signed in, bert is another rider, and `initial: false` marks the profile as loaded,
  // so the options menu can appear.
  act(() => {
    store.dispatch(profileActionCreators.updateMyProfile({ _id: 'ada' }));
    store.dispatch(
      domainActionCreators.profile.updateProfile({ _id: 'bert', username: 'Bert', initial: false }),
    );
  });

  // Index 1 picks the second entry, block, after report at 0.
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  // The fake alert presses no button, so the confirmation stays open until the test calls onPress
  // itself.
  const alert = jest.spyOn(alerts, 'showAlert').mockReturnValue();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Options' })));
  const [no, yes] = alert.mock.lastCall?.[0].buttons ?? [];
  expect([no?.text, yes?.text]).toEqual(['No', 'Yes']);
  expect(navigation.getCurrentRoute()?.name).toBe('Profile');
  await act(async () => yes?.onPress?.());
  expect(block).toHaveBeenCalledWith({ sink: 'bert', username: 'Bert' });
  expect(routeAtBlock).toBe('Feed');
});
