/*
 * Shows a centred icon, an explanation and a button that opens the system's settings by way of
 * `openOrAlert`. It holds no state and doesn't look at the permission itself, so whoever renders
 * it has to decide when it appears and when the map comes back.
 */
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { openSettings } from '@/platform/systemSettings';
import { TextButton } from '@/shared/components/buttons';
import { CenteredXY } from '@/shared/components/layout';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodyLarge } from '@/shared/typography';
import { openOrAlert } from './openOrAlert';

const texts = 'client.activities.tracking.adjustPermissions';

/** Takes the place of the map when the rider has denied access to the position. */
export const NoPosition = () => (
  <Page>
    <Icon name={IconNames.Location} size={72} color={useTheme().textLowContrast} />
    <BodyLarge align="center">{I18n.t(`${texts}.subTitle`)}</BodyLarge>
    <TextButton title={I18n.t(`${texts}.accept`)} onPress={() => openOrAlert(openSettings)} />
  </Page>
);

const Page = styled(CenteredXY)({ padding: spacing(3) });
