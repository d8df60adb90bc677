/*
 * Checks the button's accessible name on both sides of the limit: 199 is exact, 200 gets a plus
 * sign.
 */
import { screen } from '@testing-library/react-native';
import { renderInApp } from '../../../../test/render';
import { OpenCardsButton } from './OpenCardsButton';

test.each([
  [199, '199 events'],
  [200, '200+ events'],
])('with %i events in view it is called "%s"', (eventCount, name) => {
  renderInApp(<OpenCardsButton eventCount={eventCount} onPress={() => {}} />);
  screen.getByRole('button', { name });
});
