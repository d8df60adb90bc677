import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { showAlert } from '@/platform/alerts';
import { openSettings } from '@/platform/systemSettings';
import { useToForeground } from '@/shared/hooks/useAppState';
import { getExactLocationPermission, isExactLocationGranted } from '@/shared/permissions';
import { openOrAlert } from './openOrAlert';

/**
 * Whether Brumo may read the exact position. The permission is requested at once, since nothing here works without it.
 * On Android a text explains the reason first: if the rider declines that, the system doesn't ask, and `onDecline` is
 * called. If the system refuses it, an alert leads to the settings.
 */
export function useLocationAccess(onDecline: () => void) {
  /** `undefined` until it is known. */
  const [isGranted, setGranted] = useState<boolean>();
  const [disclosure, setDisclosure] = useState<{ accept: () => void; decline: () => void }>();
  const pending = useRef<Promise<boolean>>(undefined);

  const disclose = () =>
    new Promise<void>((resolve, reject) => {
      const closeThen = (settle: () => void) => () => {
        setDisclosure(undefined);
        settle();
      };
      setDisclosure({ accept: closeThen(resolve), decline: closeThen(reject) });
    });

  async function requestPermission(): Promise<boolean> {
    const { prominentDiscolsure, nativePermission = false } = await getExactLocationPermission(
      Platform.OS === 'android' ? disclose : undefined,
    );
    setGranted(nativePermission);
    if (!prominentDiscolsure) onDecline();
    else if (!nativePermission) offerSettings();
    return nativePermission;
  }

  /** Returns the running request if there is one: the system can't show two prompts. */
  function requestOnce(): Promise<boolean> {
    const request =
      pending.current ??
      requestPermission().finally(() => {
        pending.current = undefined;
      });
    pending.current = request;
    return request;
  }

  const requestOnMount = useEffectEvent(() => void requestOnce().catch(logger.error));
  useEffect(() => requestOnMount(), []);

  // The rider may have changed the permission in the system's settings.
  const isBack = useToForeground();
  useEffect(() => {
    if (isBack) isExactLocationGranted().then(setGranted, logger.error);
  }, [isBack]);

  return {
    isGranted,
    /** The explanation to render before the system asks, while it has to be shown. */
    disclosure,
    /** Requests the permission for an action that needs the position. */
    request: requestOnce,
  };
}

function offerSettings(): void {
  const { title, subTitle, accept, cancel } = I18n.t('client.activities.tracking.adjustPermissions');
  showAlert({
    title,
    message: subTitle,
    buttons: [
      { text: accept, onPress: () => openOrAlert(openSettings) },
      { text: cancel, style: 'destructive' },
    ],
    cancelable: true,
  });
}
