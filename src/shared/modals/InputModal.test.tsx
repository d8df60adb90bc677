/*
 * Each table row types a text into one field of the rider, presses SAVE and compares the calls of
 * `setVisible` and `onSave` with the expected outcome.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../test/render';
import { withModals } from '../../../test/withModals';
import { InputModal } from './InputModal';

const rider = { username: 'Ada', yearsRiding: 12, club: 'Bends' };
const long = 'x'.repeat(30);

// An unchanged value closes without saving. "Bo" meets the length bounds of 2 to 30 but stays,
// because `username` has its own validator, which replaces the one passed in.
test.each<[keyof typeof rider, string, object | null, 'closes' | 'stays']>([
  ['club', 'Bends', null, 'closes'],
  ['club', 'Hi', { club: 'Hi' }, 'closes'],
  ['club', long, { club: long }, 'closes'],
  ['club', `${long}x`, null, 'stays'],
  ['club', 'H ', null, 'stays'],
  ['username', 'Bo', null, 'stays'],
  ['yearsRiding', '1200', { yearsRiding: 999 }, 'closes'],
  ['yearsRiding', '9 or so', { yearsRiding: 9 }, 'closes'],
  ['yearsRiding', 'many', { yearsRiding: null }, 'closes'],
])('%s: %s', async (propertyKey, typed, saved, outcome) => {
  const onSave = jest.fn(async () => {});
  const setVisible = jest.fn();
  renderInApp(
    withModals(
      <InputModal
        {...{ visible: true, setVisible, obj: rider, propertyKey, onSave, onSaveError: () => {} }}
        label="About you"
        validatorType="length"
        validatorParams={{ min: 2, max: 30 }}
      />,
    ),
  );
  fireEvent.changeText(screen.getByDisplayValue(String(rider[propertyKey])), typed);
  // The async `act` lets the awaited `onSave` settle, because the modal closes only after it.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'SAVE' })));
  expect(setVisible.mock.calls).toEqual(outcome === 'closes' ? [[false]] : []);
  expect(onSave.mock.calls).toEqual(saved ? [[saved]] : []);
});
