/*
 * Renders onboarding components inside the application's test wrapper and checks what reaches the
 * rendered elements: a text color and a scroll view's prop.
 */
import { screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Body } from '@/shared/typography';
import { renderInApp } from '../../../test/render';
import { Wrapper as Frame } from './frame';
import { keyboardTapsContext, Wrapper } from './layout';

test('the onboarding is dark even if the rider has set the light theme', () => {
  renderInApp(
    <Frame>
      <Body>We’ll customize content</Body>
    </Frame>,
  );
  expect(screen.getByText(/customize/)).toHaveStyle({ color: '#CECECE' });
});

test.each([
  [true, 'handled'],
  [false, 'never'],
])('with `keyboardTapsContext` %s, taps beside the keyboard are %s', (areAllowed, taps) => {
  renderInApp(
    <keyboardTapsContext.Provider value={areAllowed}>
      <Wrapper />
    </keyboardTapsContext.Provider>,
  );
  // The scroll view has no text to query by, so it is found by its type, which throws unless
  // exactly one is rendered.
  expect(screen.UNSAFE_getByType(ScrollView).props.keyboardShouldPersistTaps).toBe(taps);
});
