/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { connectSession } from '@/api/http';
import { setCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import { TooltipKeys } from '@/model/guidance';
import { localServices } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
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

const appears = async (text: RegExp) => {
  while (!screen.queryByText(text)) await act(() => new Promise((done) => setTimeout(done, 10)));
};

test('any touch closes a tooltip for good, and the next start has the next one', async () => {
  jest.useRealTimers();
  jest.spyOn(View.prototype, 'measureLayout').mockImplementation((_, done) => done(300, 780, 50, 50));
  const { id, session } = await localServices.signUp('ada');
  setCurrentUserId(id);
  connectSession({ getAccessToken: () => session.accessToken, renewAccessToken: async () => null });

  const { unmount } = start();
  await appears(/Rides and events near you/);
  fireEvent(screen.getByTestId('tabs'), 'startShouldSetResponderCapture');
  expect(screen.queryByRole('alert')).toBeNull();
  await waitFor(async () => {
    const seen = await localServices.ask(`GET ../local/commands?type=${ActionTypes.VIEW_CONSUMABLE}`);
    expect(seen.body).toMatchObject([{ data: { key: 'tab-nav/map', profileId: id } }]);
  });
  unmount();

  start();
  await appears(/search for a hashtag/);
});
