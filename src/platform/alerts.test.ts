import { Alert } from 'react-native';
import { mockAppState } from '../../test/mockAppState';
import { showAlert } from './alerts';

test('an alert waits until the rider is back, and then comes once', () => {
  const turnTo = mockAppState('background');
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();

  showAlert({ title: 'Couldn’t delete the ride' });
  turnTo('background');
  expect(alert).not.toHaveBeenCalled();
  turnTo('inactive');
  turnTo('active');
  expect(alert).toHaveBeenCalledTimes(1);
});
