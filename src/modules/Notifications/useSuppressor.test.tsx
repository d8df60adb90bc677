/*
 * Mounts `useSuppressor` in a real native stack and follows the suppressed channels in the store
 * while the focus moves.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react-native';
import { renderInApp } from '../../../test/render';
import { useSuppressor } from './useSuppressor';

const Stack = createNativeStackNavigator();
const Other = () => null;
const navigation = createNavigationContainerRef<{ Thread: undefined; Other: undefined }>();

function Thread() {
  useSuppressor(['comments-p1']);
  return null;
}

test('push messages about a thread are suppressed only while its screen has the focus', () => {
  const { store, unmount } = renderInApp(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Thread" component={Thread} />
        <Stack.Screen name="Other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const suppressedChannels = () => store.getState().notifications.suppressor.channels;
  expect(suppressedChannels()).toEqual(['comments-p1']);
  // The stack keeps `Thread` mounted below `Other`, so it is the loss of focus that clears the
  // channels here, not an unmount.
  act(() => navigation.navigate('Other'));
  expect(suppressedChannels()).toEqual([]);
  act(() => navigation.goBack());
  expect(suppressedChannels()).toEqual(['comments-p1']);
  // `Thread` has the focus again at this point, so this checks the other way out: the effect's
  // cleanup has to clear the channels when the screen goes away.
  unmount();
  expect(suppressedChannels()).toEqual([]);
});
