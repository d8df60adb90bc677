/*
 * Renders the same text inside and outside the dark provider, then changes the rider's setting in
 * the store to see which colours follow.
 */
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Themes } from '@/model/entities';
import { Body } from '@/shared/typography';
import { actionCreators } from '@/store/settings/settingsSlice';
import { renderInApp } from '../../../test/render';
import { DarkPremiumThemeProvider } from './premiumTheme';
import { useIsDarkMode } from './ThemeProvider';

const Colored = ({ text }: { text: string }) => <Body>{text}</Body>;

/**
 * Reads the store rather than the surrounding theme, so its text can say light while it sits among
 * dark components.
 */
function Setting() {
  return <Text>The rider wants it {useIsDarkMode() ? 'dark' : 'light'}</Text>;
}

test('colours follow the setting at once; components that are always dark stay so, but can read the setting', () => {
  const { store } = renderInApp(
    <>
      <Colored text="Feed" />
      <DarkPremiumThemeProvider>
        <Colored text="Wizard" />
        <Setting />
      </DarkPremiumThemeProvider>
    </>,
  );
  // In this test #343434 is the text colour of the light theme and #CECECE that of the dark one.
  expect(screen.getByText('Feed')).toHaveStyle({ color: '#343434' });
  expect(screen.getByText('Wizard')).toHaveStyle({ color: '#CECECE' });
  screen.getByText('The rider wants it light');

  act(() => void store.dispatch(actionCreators.setSettings({ theme: Themes.dark })));
  expect(screen.getByText('Feed')).toHaveStyle({ color: '#CECECE' });
  expect(screen.getByText('Wizard')).toHaveStyle({ color: '#CECECE' });
  screen.getByText('The rider wants it dark');
});
