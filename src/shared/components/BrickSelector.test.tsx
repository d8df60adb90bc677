/*
 * Runs `BrickSelector` through selecting, swiping and removing, inside a small host component that
 * holds the state. The selector keeps no list of its own, so presses and removals show only
 * because `Skills` renders again with new sets.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { renderInApp } from '../../../test/render';
import { BrickSelector } from './BrickSelector';

jest.mock('@/platform/HorizontalDrag', () => jest.requireActual('@/platform/HorizontalDrag.web'));

function Skills() {
  const [skills, setSkills] = useState(['Wheelies', 'Cornering', 'Map reading']);
  // Chosen items have an `id` where the offered ones have a `name`, so both key adaptors are
  // needed to match them.
  const [chosen, setChosen] = useState([{ id: 'Cornering' }]);
  return (
    <BrickSelector
      superSet={skills.map((name) => ({
        name,
        removable: name !== 'Cornering',
        onRemove: () => setSkills(skills.filter((other) => other !== name)),
      }))}
      activeSet={chosen}
      keyAdaptor={({ name }) => name}
      activeKeyAdaptor={({ id }) => id}
      labelExtractor={({ name }) => name}
      onSelect={({ name }) => setChosen([{ id: name }])}
    />
  );
}

const brick = (name: string) => screen.getByRole('checkbox', { name });

/** Swipes a brick to the left. */
function swipe(name: string) {
  const at = (clientX: number, timeStamp: number) => ({
    clientX,
    clientY: 0,
    isPrimary: true,
    timeStamp,
    currentTarget: { setPointerCapture() {} },
  });
  // Moves from 100 to 60, which is 40 to the left and more than the 36 of the remove button.
  fireEvent(brick(name), 'pointerDown', at(100, 0));
  fireEvent(brick(name), 'pointerMove', at(80, 100));
  fireEvent(brick(name), 'pointerMove', at(60, 200));
  fireEvent(brick(name), 'pointerUp', at(60, 300));
  act(() => jest.advanceTimersByTime(500));
}

test('a press selects a brick, and a swipe offers to remove it, one brick at a time', () => {
  renderInApp(<Skills />);
  expect(brick('Cornering')).toBeChecked();
  fireEvent.press(brick('Wheelies'));
  expect(brick('Wheelies')).toBeChecked();
  expect(brick('Cornering')).not.toBeChecked();

  const covers = () => screen.queryAllByTestId('close-row', { includeHiddenElements: true });
  swipe('Wheelies');
  expect(covers()).toHaveLength(1);
  swipe('Map reading');
  // Still one, since opening the second brick closes the first.
  expect(covers()).toHaveLength(1);
  fireEvent.press(screen.getByRole('button', { name: 'Delete: Map reading' }));
  expect(screen.getAllByRole('checkbox')).toHaveLength(2);
  // Cornering isn't `removable`, so it gets no `onRemove` and is rendered without a swipe row.
  expect(screen.queryByRole('button', { name: 'Delete: Cornering' })).toBeNull();
});
