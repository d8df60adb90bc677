/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { ActionTypes } from '@/model/commands';
import { TooltipKeys } from '@/model/guidance';
import { actAs } from '../../../test/actAs';
import { receivedCommands } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { until } from '../../../test/until';
import { ConsumableTooltip } from './ConsumableTooltip';
import { TooltipStateProvider } from './TooltipStateProvider';

const Stack = createNativeStackNavigator();
const Tabs = () => (
  <View testID="tabs">
    <ConsumableTooltip loadKey="tab-nav/map" />
    <ConsumableTooltip loadKey={TooltipKeys.DISCOVERY} />
  </View>
);

const start = () =>
  renderInApp(
    <TooltipStateProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Main" component={Tabs} />
        </Stack.Navigator>
      </NavigationContainer>
    </TooltipStateProvider>,
  );

test('any touch closes a tooltip for good, and the next start has the next one', async () => {
  jest.useRealTimers();
  jest.spyOn(View.prototype, 'measureLayout').mockImplementation((_, done) => done(300, 780, 50, 50));
  const { id } = await actAs('ada');

  const { unmount } = start();
  await until(() => screen.getByText(/Rides and events near you/));
  fireEvent(screen.getByTestId('tabs'), 'startShouldSetResponderCapture');
  expect(screen.queryByRole('alert')).toBeNull();
  await until(async () =>
    expect(await receivedCommands(ActionTypes.VIEW_CONSUMABLE)).toMatchObject([
      { data: { key: 'tab-nav/map', profileId: id } },
    ]),
  );
  unmount();

  start();
  await until(() => screen.getByText(/search for a hashtag/));
});
