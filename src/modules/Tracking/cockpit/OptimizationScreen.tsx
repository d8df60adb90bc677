/*
 * A full-page modal with written steps for the battery settings and a button that opens the
 * matching Android page. It doesn't find out whether the rider has changed anything: it only
 * reports through its two callbacks how the rider left it. The instructions end with a link for
 * writing to support.
 */
import { View } from 'react-native';
import { logger } from '@/core/logger';
import { SUPPORT_EMAIL } from '@/core/supportEmail';
import { I18n } from '@/localization';
import { openAndroidSettings } from '@/platform/systemSettings';
import { PrimaryButton, TextButtonSecondary } from '@/shared/components/buttons';
import { BareModal } from '@/shared/modals/BareModal';
import { CloseButton } from '@/shared/navigation/CloseButton';
import { InlineLink } from '@/shared/richText/InlineLink';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodyLarge, Title2 } from '@/shared/typography';
import { emailSupport } from '@/shared/utilities/emailSupport';
import { Buttons, Content, Page } from './preRideLayout';

const texts = 'client.activities.tracking.batteryMessage';

/**
 * The two ways off this page have different outcomes, so they must not be swapped: one continues,
 * the other is for a rider who turns back.
 */
interface OptimizationScreenProps {
  /** Goes on to the ride. */
  onClose: () => void;
  /** Called on the Back button. */
  onBack: () => void;
}

/** Shown before every ride on Android, which may kill applications in the background: explains how to prevent that. */
export function OptimizationScreen({ onClose, onBack }: OptimizationScreenProps) {
  const title = I18n.t(`${texts}.title`);
  // Some phones don't have this settings page. The instructions help there too.
  const openList = () => void openAndroidSettings('IGNORE_BATTERY_OPTIMIZATION_SETTINGS').catch(logger.warn);
  // The close button in the corner and the secondary button both call `onClose`, so both go on to
  // the ride. The primary button calls neither callback: the page stays open behind the settings,
  // and the rider still has to leave it afterwards.
  return (
    <BareModal shape="page" label={title} onClose={onBack}>
      <Page>
        <Corner>
          <CloseButton onPress={onClose} style={{ fill: useTheme().textHighContrast }} />
        </Corner>
        {/* The padding leaves room for an accent on the first line. */}
        <Content contentContainerStyle={{ paddingTop: spacing(1) }}>
          <Title2 align="center" textTransform="uppercase" mb={spacing(3)}>
            {title}
          </Title2>
          <BodyLarge mb={spacing(3)}>{I18n.t(`${texts}.subtitle`)}</BodyLarge>
          <BodyLarge>{I18n.t(`${texts}.message`)}</BodyLarge>
          <BodyLarge>{I18n.t(`${texts}.step1`)}</BodyLarge>
          <BodyLarge>{I18n.t(`${texts}.step2`)}</BodyLarge>
          <BodyLarge mb={spacing(3)}>{I18n.t(`${texts}.step3`)}</BodyLarge>
          <BodyLarge>
            {I18n.t(`${texts}.step4`)} <Link onPress={() => void emailSupport()}>{SUPPORT_EMAIL}</Link>
          </BodyLarge>
        </Content>
        <Buttons>
          <TextButtonSecondary title={I18n.t(`${texts}.cancelTitle`)} onPress={onClose} />
          <PrimaryButton title={I18n.t(`${texts}.buttonTitle`)} onPress={openList} />
        </Buttons>
      </Page>
    </BareModal>
  );
}

/**
 * Children of a column are aligned across it, so `flex-end` puts the close button at the side, not
 * at the bottom.
 */
const Corner = styled(View)({ alignItems: 'flex-end' });
const Link = styled(InlineLink)((theme) => ({ color: theme.textButtonPrimary }));
