import { useEffect } from 'react';
import { createEventualAction } from '@/api/actions';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { getDeviceId } from '@/platform/deviceId';
import { deviceInfo } from '@/platform/deviceInfo';
import { useToForeground } from '@/shared/hooks/useAppState';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useSendAttributionData } from './useSendAttributionData';

/** Reports the start of each session to the server, and the link or campaign that led to it. */
export function SessionWatcher() {
  const isBack = useToForeground();
  useSendAttributionData(useMyProfileId());

  useEffect(reportSessionStart, []);
  useEffect(() => {
    if (isBack) reportSessionStart();
  }, [isBack]);
  return null;
}

/** A rider who comes back sooner than this continues the same session. */
const SAME_SESSION_MS = 15_000;

let reportedAt = Number.NEGATIVE_INFINITY;

function reportSessionStart(): void {
  if (Date.now() - reportedAt < SAME_SESSION_MS) return;
  reportedAt = Date.now();
  getDeviceId()
    .then((deviceId) =>
      createEventualAction(ActionTypes.SESSION_START, { deviceId, ...deviceInfo, codepush: {} }),
    )
    .catch(logger.error);
}
