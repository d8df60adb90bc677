import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { BlackPortal } from './BlackPortal';
import { PortalProvider } from './PortalProvider';
import { WhitePortal } from './WhitePortal';

/** Screens that each render a button in the same portal. */
const Screens = ({ buttons }: { buttons: Record<string, string> }) => (
  <PortalProvider>
    {Object.entries(buttons).map(([screen, button]) => (
      <BlackPortal key={screen} name="compose-button">
        <Text>{button}</Text>
      </BlackPortal>
    ))}
    <WhitePortal name="compose-button" />
  </PortalProvider>
);

const shownTexts = () => screen.queryAllByText(/./).map((text) => text.props.children);

test('the last portal to render wins, and the first one to unmount empties the place', () => {
  render(<Screens buttons={{ feed: 'Post', clubs: 'Found a club' }} />);
  expect(shownTexts()).toEqual(['Found a club']);

  screen.rerender(<Screens buttons={{ feed: 'Post', clubs: 'Found another club' }} />);
  expect(shownTexts()).toEqual(['Found another club']);

  screen.rerender(<Screens buttons={{ clubs: 'Found another club' }} />);
  expect(shownTexts()).toEqual(['Found another club']);

  screen.rerender(<Screens buttons={{}} />);
  expect(shownTexts()).toEqual([]);
});
