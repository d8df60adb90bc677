/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import { ActionTypes } from '@/model/commands';
import { profileInitialState } from '@/store/myProfile/profileInitialState';
import { actAs } from '../../../../test/actAs';
import { receivedCommands, stageFault } from '../../../../test/localServices';
import { renderInApp } from '../../../../test/render';
import { until } from '../../../../test/until';
import { withModals } from '../../../../test/withModals';
import { LocationHandler } from './LocationHandler';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

async function choose(typed: string, place: string) {
  fireEvent.changeText(screen.getByPlaceholderText('start typing...'), typed);
  await until(() => press(place));
  await until(() => screen.getByText(/find people near this location/));
}

test('only the place that the rider confirms is saved, and a refused save can be retried', async () => {
  await actAs('ada');
  const onNext = jest.fn();
  const { store } = renderInApp(
    <NavigationContainer>
      {withModals(<LocationHandler profile={profileInitialState} onNext={onNext} onSkip={() => {}} />)}
    </NavigationContainer>,
  );

  press('Next');
  await choose('castelm', 'Castelmora, Solvena, Italy');
  press('No');
  await choose('belvent', 'Belvento, Solvena, Italy');

  await stageFault(ActionTypes.PROFILE_VIEW_UPDATE, { status: 500 });
  press('Next');
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  expect(onNext).not.toHaveBeenCalled();

  press('Next');
  await until(() => expect(onNext).toHaveBeenCalled());
  expect(store.getState().notificationBar.errorMessage).toBe('');
  const saved = await receivedCommands(ActionTypes.PROFILE_VIEW_UPDATE);
  expect(saved.map(({ data }) => data)).toEqual([
    { location: expect.objectContaining({ googlePlaceId: 'solvena-belvento' }) },
  ]);
  expect(store.getState().myProfile.location?.humanized).toBe('Belvento, Solvena, Italy');
});
