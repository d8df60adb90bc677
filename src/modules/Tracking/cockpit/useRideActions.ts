import { useState } from 'react';
import { Platform } from 'react-native';
import { currentRider } from '@/api/sessionConnection';
import { Analytics, Prefixes } from '@/core/analytics';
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
import { draftOf } from '../recording/ride';
import { getDuration } from '../route/metrics';

/** The steps between the Start button and the ride. Recording starts with the countdown. */
type StartStep = 'disclaimer' | 'battery' | 'countdown';

export type RideActions = ReturnType<typeof useRideActions>;

/**
 * The rider's actions for the ride. While one is running, further presses are ignored. A failed action shows an error
 * and leaves the ride unchanged.
 */
export function useRideActions(mayLocate: () => Promise<boolean>, close: () => void) {
  const dispatch = useAppDispatch();
  const [step, setStep] = useState<StartStep>();
  const [attempt, isBusy] = useAsyncTask((action: () => Promise<void>) => action());
  const [isFinishing, setFinishing] = useState(false);
  const once = (action: () => Promise<void>) => () => {
    if (!isBusy) void attempt(action);
  };

  async function begin(): Promise<void> {
    setStep('countdown');
    try {
      await recorder.start();
    } catch (error) {
      setStep(undefined);
      throw error;
    }
  }

  async function finish(): Promise<void> {
    await recorder.finish();
    const initData = await buildFinishedRide(recorder.getRide());
    // On a handlebar, Brumo may have been in front since before the border.
    timeZone.refresh();
    TopLevelNavigation.navigate(SignedInRoutes.ComposeTracking, { initData });
    close();
  }

  const discard = once(async () => {
    count('cancel');
    const words = draftKey(currentRider(), draftOf(recorder.getRide()));
    await recorder.clear();
    dispatch(drafts.deleteDraft(words));
    // The countdown may still be running.
    setStep(undefined);
  });

  return {
    step,
    isFinishing,
    start: once(async () => {
      if (!(await mayLocate())) return;
      count('tracking_start', 0);
      setStep('disclaimer');
    }),
    /** Nothing to undo: the recording has not started yet. */
    leaveStart: () => setStep(undefined),
    acceptDisclaimer: once(async () => {
      if (Platform.OS === 'android') setStep('battery');
      else await begin();
    }),
    begin: once(begin),
    endCountdown: () => setStep(undefined),
    pause: once(() => {
      count('tracking_pause');
      return recorder.pause();
    }),
    resume: once(async () => {
      if (!(await mayLocate())) return;
      count('tracking_start');
      await recorder.start();
    }),
    finish: once(() => {
      setFinishing(true);
      return finish().finally(() => setFinishing(false));
    }),
    async cancel() {
      const { dismiss, ...texts } = I18n.t('client.activities.tracking.cancelRidePrompt');
      if (await confirm({ ...texts, cancel: dismiss, isDestructive: true })) discard();
    },
  };
}

const count = (
  action: 'tracking_start' | 'tracking_pause' | 'cancel',
  duration = getDuration(recorder.getRide().timings),
) => Analytics.logEvent(Prefixes.ACTIVITY)[action]().sendWithParameters({ duration });
