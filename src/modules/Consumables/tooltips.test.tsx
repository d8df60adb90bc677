/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { ActionTypes } from '@/model/commands';
import { PopupCardKeys, TooltipKeys } from '@/model/guidance';
import { SignedInRoutes } from '@/model/routes';
import { actAs } from '../../../test/actAs';
import { receivedCommands } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { until } from '../../../test/until';
import { withModals } from '../../../test/withModals';
import { ConsumablePopupCard } from './ConsumablePopupCard';
import { ConsumableTooltip } from './ConsumableTooltip';
import { TooltipLayer } from './TooltipLayer';
import { TooltipStateProvider } from './TooltipStateProvider';

/**
 * A real navigator is needed, because tooltips and cards ask whether their screen is focused.
 */
const Stack = createNativeStackNavigator();
/**
 * Two anchors with different keys are mounted together, so the order of the tooltips depends on
 * the consumables and not on what is on the screen.
 */
const Tabs = () => (
  <View testID="tabs">
    <ConsumableTooltip loadKey="tab-nav/map" />
    <ConsumableTooltip loadKey={TooltipKeys.DISCOVERY} />
  </View>
);
/**
 * Both cards and the anchors are on one screen, so they compete for being shown. The `profileId`
 * differs from the rider of the test that uses it, which proves that the opened screen gets the
 * card's value.
 */
const Clubs = () => (
  <>
    <ConsumablePopupCard loadKey={PopupCardKeys.CLUBS_SCREEN_ONBOARDING} profileId="ada" />
    <ConsumablePopupCard loadKey={PopupCardKeys.PROFILE_SCREEN_ONBOARDING} profileId="ada" />
    <Tabs />
  </>
);
/**
 * Prints its parameters, so that a test can read what the card passed on.
 */
const Bio = ({ route }: { route: { params?: object } }) => <Text>{JSON.stringify(route.params)}</Text>;

/**
 * The state provider is outermost, as cards and layer both read it. The layer surrounds the
 * navigator, so that anchors on every screen reach it.
 */
const start = (Main = Tabs) =>
  renderInApp(
    <TooltipStateProvider>
      {withModals(
        <TooltipLayer>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="Main" component={Main} />
              <Stack.Screen name={SignedInRoutes.Bio} component={Bio} />
            </Stack.Navigator>
          </NavigationContainer>
        </TooltipLayer>,
      )}
    </TooltipStateProvider>,
  );

test('any touch closes a tooltip, and the next start of the application shows the next one', async () => {
  // Nothing is laid out in a test, so each measured view reports the same box: x 300, y 780, 50
  // wide and 50 high.
  jest.spyOn(View.prototype, 'measureLayout').mockImplementation((_, done) => done(300, 780, 50, 50));
  const { id } = await actAs('ada');

  const { unmount } = start();
  await until(() => screen.getByText(/Rides and events near you/));
  // The event climbs from the tabs to the layer, which is the one that handles it.
  fireEvent(screen.getByTestId('tabs'), 'startShouldSetResponderCapture');
  // Needs no wait, since `remove` updates the state before the server answers.
  expect(screen.queryByRole('alert')).toBeNull();
  // The server has to know of the view before the restart, or it could send the same tooltip
  // again.
  await until(async () =>
    expect(await receivedCommands(ActionTypes.VIEW_CONSUMABLE)).toMatchObject([
      { data: { key: 'tab-nav/map', profileId: id } },
    ]),
  );
  unmount();

  // Mounts a new provider, which loads the list afresh. What was seen is thus remembered by the
  // server, not by the component.
  start();
  await until(() => screen.getByText(/search for a hashtag/));
});

test('cards are shown one after the other, before the tooltips, and link to their screens', async () => {
  jest.spyOn(View.prototype, 'measureLayout').mockImplementation((_, done) => done(300, 780, 50, 50));
  const { id } = await actAs('bea');

  start(Clubs);
  await until(() => screen.getByText('Join or create a BRUMO club'));
  // This card belongs to another part, so it is available already and only waits for the open
  // modal.
  expect(screen.queryByText('Show off your motorcycle life.')).toBeNull();
  fireEvent.press(screen.getByText('Find a Club'));
  await until(() => screen.getByText('Show off your motorcycle life.'));
  // The anchors are mounted, but an open modal holds their tooltips back.
  expect(screen.queryByRole('alert')).toBeNull();

  fireEvent.press(screen.getByText('Complete your profile'));
  // Only `profileId` arrives, although the card also offers `addClub` to every destination.
  await until(() => screen.getByText('{"profileId":"ada"}'));
  await until(async () => {
    // Views by other riders, such as the one in the test above, are left out.
    const seen = (await receivedCommands(ActionTypes.VIEW_CONSUMABLE)).filter(({ rider }) => rider === id);
    expect(seen.map(({ data }) => data.key)).toEqual([
      'clubs-screen/onboarding',
      'profile-screen/onboarding',
    ]);
  });
});
