import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { openSettings } from '@/platform/systemSettings';
import { useToForeground } from '@/shared/hooks/useAppState';
import { confirm } from '@/shared/modals/confirm';
import {
  getExactLocationPermission,
  isExactLocationGranted,
  type LocationPermissionResult,
} from '@/shared/permissions';
import { openOrAlert } from './openOrAlert';

/**
 * Whether Brumo may read the exact position. The permission is requested at once, since nothing here works without it.
 * On Android a text explains the reason first: if the rider declines that, the system doesn't ask, and `onDecline` is
 * called.
 */
export function useLocationAccess(onDecline: () => void) {
  /** `undefined` until it is known. */
  const [isGranted, setGranted] = useState<boolean>();
  const [disclosure, setDisclosure] = useState<{ accept: () => void; decline: () => void }>();
  const underWay = useRef<Promise<LocationPermissionResult>>(undefined);

  const disclose = () =>
    new Promise<void>((resolve, reject) => {
      const closing = (answer: () => void) => () => {
        setDisclosure(undefined);
        answer();
      };
      setDisclosure({ accept: closing(resolve), decline: closing(reject) });
    });

  async function ask(): Promise<LocationPermissionResult> {
    const answer = await getExactLocationPermission(Platform.OS === 'android' ? disclose : undefined);
    setGranted(answer.nativePermission ?? false);
    if (!answer.prominentDiscolsure) onDecline();
    return answer;
  }

  function askOnce(): Promise<LocationPermissionResult> {
    const asking =
      underWay.current ??
      ask().finally(() => {
        underWay.current = undefined;
      });
    underWay.current = asking;
    return asking;
  }

  const askAtFirst = useEffectEvent(() => void askOnce().catch(logger.error));
  useEffect(() => askAtFirst(), []);

  // The rider may have changed the permission in the system's settings.
  const isBack = useToForeground();
  useEffect(() => {
    if (isBack) isExactLocationGranted().then(setGranted, logger.error);
  }, [isBack]);

  return {
    isGranted,
    /** The explanation to render before the system asks, while it has to be shown. */
    disclosure,
    /**
     * Requests the permission for an action that needs the position. If it was denied, an alert says where to change
     * that.
     */
    async request(): Promise<boolean> {
      const { prominentDiscolsure, nativePermission = false } = await askOnce();
      if (prominentDiscolsure && !nativePermission) void offerSettings();
      return nativePermission;
    },
  };
}

async function offerSettings(): Promise<void> {
  const texts = I18n.t('client.activities.tracking.adjustPermissions');
  const isAccepted = await confirm({
    title: texts.title,
    message: texts.subTitle,
    cancel: texts.cancel,
    confirm: texts.accept,
  });
  if (isAccepted) openOrAlert(openSettings);
}
