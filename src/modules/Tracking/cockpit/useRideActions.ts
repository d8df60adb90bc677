import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { getSessionRiderId } from '@/api/sessionConnection';
import { Analytics, Prefixes } from '@/core/analytics';
import { tags } from '@/core/logger';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { timeZone } from '@/platform/timeZone';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { confirm } from '@/shared/modals/confirm';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppDispatch } from '@/store/hooks';
import { buildFinishedRide } from '../recording/finishedRide';
import { recorder } from '../recording/recorder';
import { getDraftName } from '../recording/ride';
import { getDuration } from '../route/metrics';

/** The steps between the Start button and the ride. Recording starts with the countdown. */
type StartStep = 'disclaimer' | 'battery' | 'countdown';

export type RideActions = ReturnType<typeof useRideActions>;

/**
 * The rider's actions for the ride. While one is running, further presses are ignored. A failed action shows an error
 * and leaves the ride unchanged.
 */
export function useRideActions(requestLocation: () => Promise<boolean>, close: () => void) {
  const dispatch = useAppDispatch();
  const [step, setStep] = useState<StartStep>();
  const [runTask, isBusy] = useAsyncTask((action: () => Promise<void>) => action(), undefined, tags.tracking);
  /** Set while a ride is being finished. */
  const [stopFinishing, setStopFinishing] = useState<() => void>();
  // The form would open over whatever the rider does next. The ride waits here until they finish it again.
  useEffect(() => stopFinishing, [stopFinishing]);
  const ignoreWhileBusy = (action: () => Promise<void>) => () => {
    if (!isBusy) void runTask(action);
  };

  async function startRecording(): Promise<void> {
    setStep('countdown');
    try {
      await recorder.start();
    } catch (error) {
      setStep(undefined);
      throw error;
    }
  }

  async function finish(): Promise<void> {
    const cancelled = new Promise<void>((resolve) => setStopFinishing(() => resolve));
    await recorder.finish();
    // With a slow map service this takes long enough to cancel the ride or leave the screen meanwhile.
    const initData = await Promise.race([buildFinishedRide(recorder.getRide()), cancelled]);
    if (!initData) return;
    // On a handlebar, Brumo may have been in front since before the border.
    timeZone.refresh();
    TopLevelNavigation.navigate(SignedInRoutes.ComposeTracking, { initData });
    close();
  }

  /** Also while the ride is being started or finished: the recorder does one thing after the other. */
  async function discard(): Promise<void> {
    logAction('cancel');
    stopFinishing?.();
    const draft = draftKey(getSessionRiderId(), getDraftName(recorder.getRide()));
    await recorder.clear();
    dispatch(drafts.deleteDraft(draft));
    // The countdown may still be running.
    setStep(undefined);
  }

  return {
    step,
    isFinishing: stopFinishing !== undefined,
    start: ignoreWhileBusy(async () => {
      if (!(await requestLocation())) return;
      logAction('tracking_start', 0);
      setStep('disclaimer');
    }),
    /** Nothing to undo: the recording has not started yet. */
    cancelStart: () => setStep(undefined),
    acceptDisclaimer: ignoreWhileBusy(async () => {
      if (!(await requestLocation())) setStep(undefined);
      else if (Platform.OS === 'android') setStep('battery');
      else await startRecording();
    }),
    startRecording: ignoreWhileBusy(startRecording),
    endCountdown: () => setStep(undefined),
    pause: ignoreWhileBusy(() => {
      logAction('tracking_pause');
      return recorder.pause();
    }),
    resume: ignoreWhileBusy(async () => {
      if (!(await requestLocation())) return;
      logAction('tracking_start');
      await recorder.start();
    }),
    finish: ignoreWhileBusy(() => finish().finally(() => setStopFinishing(undefined))),
    async cancel() {
      const { dismiss, ...texts } = I18n.t('client.activities.tracking.cancelRidePrompt');
      if (await confirm({ ...texts, cancel: dismiss, isDestructive: true })) await runTask(discard);
    },
  };
}

const logAction = (
  action: 'tracking_start' | 'tracking_pause' | 'cancel',
  duration = getDuration(recorder.getRide().timings),
) => Analytics.logEvent(Prefixes.ACTIVITY)[action]().sendWithParameters({ duration });
