import { colors } from '@/shared/theme/colors';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { staticThemeConfigs } from '@/shared/theme/themeConfigs';
import { Body } from '@/shared/typography';
import { StyledSection } from './layout';

/** Warns about what is near it. */
export function BannerWarning({ message }: { message: string }) {
  // The colour of warnings is too pale for a text on a light page.
  const color = useTheme() === staticThemeConfigs.light ? colors.orange3 : colors.warning;
  return (
    <StyledSection role="alert">
      <Body mb={0} style={{ color }}>
        {message}
      </Body>
    </StyledSection>
  );
}
