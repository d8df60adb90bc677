/*
 * Renders an `AlertModal` in the first screen of a real native stack, pushes a second screen over
 * it and goes back, checking the modal's text at each stage.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderInApp } from '../../../test/render';
import { withModals } from '../../../test/withModals';
import { AlertModal } from './AlertModal';

const Stack = createNativeStackNavigator();
const Garage = () => (
  <AlertModal label="Fuel" onClose={() => {}}>
    <Text>The tank is empty</Text>
  </AlertModal>
);
const Ride = () => <Text>Off we go</Text>;

test('a modal is visible only while its screen is focused', () => {
  const navigation = createNavigationContainerRef();
  renderInApp(
    withModals(
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Garage" component={Garage} />
          <Stack.Screen name="Ride" component={Ride} />
        </Stack.Navigator>
      </NavigationContainer>,
    ),
  );
  // `getByText` throws if nothing matches, so this line is itself a check.
  screen.getByText('The tank is empty');
  // The stack keeps the covered screen mounted, so the modal must disappear through the loss of
  // focus, not through unmounting.
  act(() => navigation.dispatch(StackActions.push('Ride')));
  act(() => jest.runAllTimers());
  expect(screen.queryByText('The tank is empty')).toBeNull();
  act(() => navigation.goBack());
  screen.getByText('The tank is empty');
});
