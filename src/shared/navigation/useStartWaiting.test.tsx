/*
 * Tests `useStartWaiting` with a screen that waits for a URL after each press. The test itself
 * resolves the promises, so it decides in which order the answers arrive and which screen is in
 * front by then.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { openScreens } from '../../../test/openScreens';
import { useStartWaiting } from './useStartWaiting';

/**
 * The resolvers in the order of the presses: index 0 answers the first press.
 */
const answers: ((url: string) => void)[] = [];

function Sharing() {
  const startWaiting = useStartWaiting();
  const [opened, setOpened] = useState('');
  async function share() {
    const isAwaited = startWaiting();
    const url = await new Promise<string>((resolve) => answers.push(resolve));
    // Appends instead of replacing, so that an outdated answer that got through would show, as in
    // "ba".
    if (isAwaited()) setOpened((others) => `${others}${url}`);
  }
  return <Text onPress={share}>{`opened: ${opened}`}</Text>;
}

test('a response opens only what the rider asked for last, and not over another screen', async () => {
  const { navigation } = openScreens({ Club: Sharing, Notifications: null }, [{ name: 'Club' }]);
  const press = () => fireEvent.press(screen.getByText(/^opened/, { includeHiddenElements: true }));
  const answer = (index: number, url: string) => act(async () => answers[index]?.(url));
  press();
  press();
  await answer(1, 'b');
  await answer(0, 'a');
  screen.getByText('opened: b');

  // The third answer arrives while another screen is in front. It is dropped for good: going back
  // doesn't bring it up.
  press();
  act(() => navigation.dispatch(StackActions.push('Notifications')));
  await answer(2, 'c');
  act(() => navigation.goBack());
  screen.getByText('opened: b');
});
