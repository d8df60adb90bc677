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

test('messages about a thread are kept back only while it is in front', () => {
  const { store, unmount } = renderInApp(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Thread" component={Thread} />
        <Stack.Screen name="Other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const keptBack = () => store.getState().notifications.suppressor.channels;
  expect(keptBack()).toEqual(['comments-p1']);
  act(() => navigation.navigate('Other'));
  expect(keptBack()).toEqual([]);
  act(() => navigation.goBack());
  expect(keptBack()).toEqual(['comments-p1']);
  unmount();
  expect(keptBack()).toEqual([]);
});
