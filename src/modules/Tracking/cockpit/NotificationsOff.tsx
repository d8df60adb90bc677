import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { I18n } from '@/localization';
import { useLowPowerMode } from '@/platform/lowPowerMode';
import { permissions } from '@/platform/permissions';
import { openSettings } from '@/platform/systemSettings';
import { DarkButton } from '@/shared/components/buttons';
import { InlineAlert } from '@/shared/components/InlineAlert';
import { useAppState } from '@/shared/hooks/useAppState';
import { Body, LabelBlack } from '@/shared/typography';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { openOrAlert } from './openOrAlert';

const texts = 'client.activities.tracking.notificationsOff';

/**
 * Warns before a ride that notifications are off: then Android can't show that the recording continues, or that it has
 * stopped.
 */
export function NotificationsOff() {
  const [isOff, setOff] = useState(false);
  const appState = useAppState();
  const isSavingPower = useLowPowerMode();

  // The rider may have changed it in the system's settings.
  useEffect(() => {
    if (Platform.OS !== 'android' || appState !== 'active') return;
    return cancellableRequest(permissions.check('notifications'), (status) => setOff(status !== 'granted'));
  }, [appState]);

  // There is room for one warning, and low power mode matters more.
  if (!isOff || isSavingPower) return null;
  return (
    <InlineAlert type="default">
      <LabelBlack align="center">{I18n.t(`${texts}.title`)}</LabelBlack>
      <Body align="center">{I18n.t(`${texts}.desc`)}</Body>
      <DarkButton
        title={I18n.t('client.activities.batterySaver.btn')}
        onPress={() => openOrAlert(openSettings)}
      />
    </InlineAlert>
  );
}
