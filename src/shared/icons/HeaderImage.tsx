/*
 * Shows the wordmark that fits the season and the theme. The holiday drawing comes first, then the
 * Halloween pictures if the configuration enables them, then the ordinary ones. The component
 * takes no props, so the size and colour that Icon passes to whatever iconFactory returns have no
 * effect on it.
 */
import { useConfig } from '@/core/config/ConfigProvider';
import { IconNames } from '@/model/drawings';
import { Picture } from '@/platform/Picture';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import { useIsDarkMode, useTheme } from '@/shared/theme/ThemeProvider';
import { drawnIcons } from './drawnIcons';

/** By the theme that they are for. */
const wordmarks = {
  light: require('../../../assets/wordmark/dark.svg'),
  dark: require('../../../assets/wordmark/light.svg'),
};
const halloweenWordmarks = {
  light: require('../../../assets/wordmark/halloween-dark.svg'),
  dark: require('../../../assets/wordmark/halloween-light.svg'),
};

const SnowLogo = drawnIcons.get(IconNames.SnowLogo);

/** Brumo's wordmark, in its seasonal variant if there is one. */
export function HeaderImage() {
  const { enabled: isHoliday } = useHolidayContext();
  const { HALLOWEEN_MODE_ENABLED } = useConfig();
  const theme = useIsDarkMode() ? 'dark' : 'light';
  const { textHighContrast } = useTheme();

  // The drawing takes its colour from the theme, so one serves both themes, while the pictures
  // need a file for each.
  if (isHoliday && SnowLogo) {
    return <SnowLogo width={150} height={60} style={{ fill: textHighContrast, alignSelf: 'center' }} />;
  }
  return (
    <Picture
      source={(HALLOWEEN_MODE_ENABLED ? halloweenWordmarks : wordmarks)[theme]}
      contentFit="contain"
      style={{ width: 100, height: 40, alignSelf: 'center' }}
      accessibilityRole="header"
      accessibilityLabel="Brumo"
    />
  );
}
