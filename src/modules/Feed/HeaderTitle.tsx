/*
 * Draws the wordmark in a box of 100 by 40, tinted with the theme's high-contrast text colour so
 * that it follows the theme, and presents it to screen readers as a header.
 */
import { Image } from 'expo-image';
import { useTheme } from '@/shared/theme/ThemeProvider';

/** Brumo's name, as the home feed's title. */
export function HeaderTitle() {
  const theme = useTheme();
  return (
    <Image
      source={require('../../../assets/wordmark.svg')}
      tintColor={theme.textHighContrast}
      contentFit="contain"
      style={{ width: 100, height: 40 }}
      accessibilityRole="header"
      accessibilityLabel="Brumo"
    />
  );
}
