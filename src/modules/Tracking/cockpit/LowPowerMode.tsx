/*
 * Renders nothing unless the phone is in low power mode, and otherwise an alert with a button that
 * leads to the system's settings. The platform decides both what the mode is called in the texts
 * and which settings page opens.
 */
import { Platform } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { useLowPowerMode } from '@/platform/lowPowerMode';
import { openAndroidSettings, openSettings } from '@/platform/systemSettings';
import { DarkButton } from '@/shared/components/buttons';
import { InlineAlert } from '@/shared/components/InlineAlert';
import { Body, LabelBlack } from '@/shared/typography';
import { openOrAlert } from './openOrAlert';

const texts = 'client.activities.batterySaver';

/** Warns before a ride that a phone in low power mode reports positions less often. */
export function LowPowerMode() {
  if (!useLowPowerMode()) return null;
  const isAndroid = Platform.OS === 'android';
  const batteryMode = I18n.t(`${texts}.osPowerModeName.${isAndroid ? 'android' : 'iOS'}`);

  // The event is logged before the attempt to open the settings, so it counts presses, whether or
  // not the page opens. The second argument names the mode in the words of the platform.
  function open(): void {
    Analytics.logEvent(Prefixes.ACTIVITY).show_battery_mode_alert().send();
    openOrAlert(
      () => (isAndroid ? openAndroidSettings('BATTERY_SAVER_SETTINGS') : openSettings()),
      I18n.t(`${texts}.settingsAlert.subTitle`, { osPowerModeName: batteryMode }),
    );
  }

  return (
    <InlineAlert type="default">
      <LabelBlack align="center" color="darkGray">
        {I18n.t(`${texts}.title`, { batteryMode })}
      </LabelBlack>
      <Body align="center" color="darkGray">
        {I18n.t(`${texts}.desc`, { batteryMode })}
      </Body>
      <DarkButton title={I18n.t(`${texts}.btn`)} onPress={open} />
    </InlineAlert>
  );
}
