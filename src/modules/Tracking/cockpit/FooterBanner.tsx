/*
 * Picks at most one message for the ride's current state and draws it in a colored band. An
 * obstacle to recording comes first, then the status decides. Messages about the ride are
 * announced as well as shown, while the note about the new feature is a button that opens a longer
 * explanation.
 */
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { showAlert } from '@/platform/alerts';
import { useAnnouncement } from '@/shared/announce';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { InterstateBold } from '@/shared/typography';
import { describeObstacle } from '../recording/describeRide';
import { useObstacle } from '../recording/useRide';
import { isRecording, TrackingStatus } from '../trackingSlice';

/** Says why the ride is paused or positions are missing. Before a ride, it says that recording is a new feature. */
export function FooterBanner({ status }: { status: TrackingStatus }) {
  const { RIDE_TRACKING_BETA_DISCLAIMER_ENABLED } = useConfig();
  const obstacle = useObstacle();
  // In low power mode, phones report fewer positions only while the screen is off.
  const warning = obstacle === 'savingPower' ? undefined : describeObstacle(obstacle);
  // Tested before the status, so that during recording the cause of missing positions replaces the
  // message the status would give. When nothing is being recorded, the obstacle is ignored.
  if (warning && isRecording(status)) return <Warning message={warning} />;
  switch (status) {
    case TrackingStatus.PAUSED:
      return <AutoPausedMessage message={I18n.t('client.activities.tracking.footer.pausedMessage')} />;
    case TrackingStatus.AUTO_PAUSED:
      return <AutoPausedMessage message={I18n.t('client.activities.tracking.footer.autoPauseMessage')} />;
    case TrackingStatus.NONE:
      // If the setting is off, the expression is `false`, which React renders as nothing.
      return RIDE_TRACKING_BETA_DISCLAIMER_ENABLED && <BetaDisclaimer />;
    default:
      return null;
  }
}

const AutoPausedMessage = ({ message }: { message: string }) => (
  <Band style={{ backgroundColor: colors.red2 }} {...useAnnouncement(message)}>
    <Message maxFontSizeMultiplier={BAR_TEXT_LIMIT}>{message}</Message>
  </Band>
);

/**
 * Uses the smaller `Hint` instead of `Message`, since an explanation needs more room. Its black is
 * replaced by white because this band is red.
 */
const Warning = ({ message }: { message: string }) => (
  <Band style={{ backgroundColor: colors.red2 }} {...useAnnouncement(message)}>
    <Hint maxFontSizeMultiplier={BAR_TEXT_LIMIT} style={{ color: colors.white, textAlign: 'center' }}>
      {message}
    </Hint>
  </Band>
);

function BetaDisclaimer() {
  const texts = 'client.activities.tracking.betaDisclaimer';
  // The band has room for a short text only, so the details go into an alert.
  const explain = () =>
    showAlert({ title: I18n.t(`${texts}.alertTitle`), message: I18n.t(`${texts}.alertBody`) });
  // The whole band is the button, not just the icon. A horizontal scale of -1 mirrors the chevron,
  // so it points the other way.
  return (
    <Touchable accessibilityRole="button" onPress={explain}>
      <Band style={{ backgroundColor: colors.warning }}>
        <Hint maxFontSizeMultiplier={BAR_TEXT_LIMIT}>{I18n.t(`${texts}.inlineMessage`)}</Hint>
        <Icon
          name={IconNames.Chevron}
          size={24}
          color={colors.black}
          style={{ transform: [{ scaleX: -1 }] }}
        />
      </Band>
    </Touchable>
  );
}

/**
 * The height is fixed, so the band is equally high for each message. At the normal text size it
 * holds two lines of a `Hint` (2 * 18 = 36), but not three (54).
 */
const Band = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  gap: spacing(0.5),
  height: 50,
  paddingHorizontal: spacing(2),
});
/**
 * One line of 30 fits into the band's 50 and leaves room for enlarged text; a second line would
 * not fit.
 */
const Message = styled(InterstateBold)({
  fontSize: 26,
  lineHeight: 30,
  textTransform: 'uppercase',
  color: colors.white,
});
/** Black, as white has too little contrast with the yellow of the disclaimer. */
const Hint = styled(InterstateBold)({
  flexShrink: 1,
  fontSize: 16,
  lineHeight: 18,
  textTransform: 'uppercase',
  color: colors.black,
});
