import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { fitText } from '@/platform/fitText';
import { Picture } from '@/platform/Picture';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, InterstateBold } from '@/shared/typography';

/** Brumo's logo and slogan. */
export function Header() {
  const { ENVIRONMENT } = useConfig();
  return (
    <Column>
      <Wordmark
        source={require('../../../assets/wordmark/light.svg')}
        contentFit="contain"
        accessibilityRole="header"
        accessibilityLabel="Brumo"
      />
      {ENVIRONMENT !== '' && ENVIRONMENT !== 'production' && <Environment>{ENVIRONMENT}</Environment>}
      <Slogan {...fitText}>{I18n.t('client.auth.header.title')}</Slogan>
    </Column>
  );
}

const Column = styled(View)({ alignItems: 'center', width: '100%' });
/** The same width as on the splash page, so that the logo does not jump. */
const Wordmark = styled(Picture)({ width: '60%', maxWidth: 320, aspectRatio: 5.26 });
const Environment = styled(Body)({ color: colors.white, marginTop: spacing(1), marginBottom: 0 });
const Slogan = styled(InterstateBold)({
  // Not with a padding: browsers leave that out when the text shrinks to fit.
  maxWidth: '90%',
  marginTop: spacing(2),
  color: colors.gold,
  fontSize: 22,
  letterSpacing: 1,
  textAlign: 'center',
  textTransform: 'uppercase',
});
