/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { renderInApp } from '../../../../test/render';
import { withModals } from '../../../../test/withModals';
import { EventPlaceField } from './EventPlaceField';

/**
 * Jest moves `jest.mock` above the imports and lets its factory refer to outside names only if
 * they begin with "mock", in any case.
 */
const mockOpen = jest.fn();
jest.mock('@/platform/map/MapView', () => ({ MapView: MockMapView }));
function MockMapView() {
  // The empty dependency list makes this run once per mount, so the number of calls is the number
  // of times a map was created.
  useEffect(() => mockOpen(), []);
  return null;
}

test('the map keeps its position while the rider returns to the search', () => {
  renderInApp(
    <NavigationContainer>
      {withModals(<EventPlaceField place={null} onChange={() => {}} />)}
    </NavigationContainer>,
  );
  fireEvent.press(screen.getByRole('button', { name: /^Search/ }));
  // Opening the search alone must not create a map.
  expect(mockOpen).not.toHaveBeenCalled();
  const openMap = () => fireEvent.press(screen.getByRole('button', { name: 'Select Location on Map' }));
  openMap();
  fireEvent(screen.getByPlaceholderText('Start typing'), 'focus');
  openMap();
  // The map was shown twice but mounted once. A second mount would have lost its position.
  expect(mockOpen).toHaveBeenCalledTimes(1);
});
