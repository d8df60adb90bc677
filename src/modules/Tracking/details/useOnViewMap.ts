/*
 * Loads a ride's coordinates behind a loading toast and then opens the map with them, provided
 * that the rider is still waiting for it.
 */
import { useNavigation } from '@react-navigation/native';
import { fetchCoordinates } from '@/api/activities';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useStartWaiting } from '@/shared/navigation/useStartWaiting';
import { useToast } from '@/shared/toasts/useToast';

/** Returns a function that opens the map of a ride. It takes the activity's id. */
export function useOnViewMap(): (activityId: string) => Promise<void> {
  const navigation = useNavigation();
  const { showLoading, hide } = useToast();
  const startWaiting = useStartWaiting();
  const [open, isBusy] = useAsyncTask(async (activityId: string, isAwaited: () => boolean) => {
    const toast = showLoading();
    try {
      // The toast is hidden before the map opens, and also if the request fails.
      const coordinates = await fetchCoordinates(activityId).finally(() => hide(toast));
      if (isAwaited()) navigation.navigate(SignedInRoutes.ActivityMapView, { coordinates });
    } catch (error) {
      // Rethrowing lets `useAsyncTask` report the failure with the text below. If nobody waits any
      // more, it is only logged.
      if (isAwaited()) throw error;
      logger.error(error);
    }
  }, I18n.t('client.activities.routeError'));
  return async (activityId) => {
    const isAwaited = startWaiting(activityId);
    // A tap during a running request starts no second one.
    if (!isBusy) await open(activityId, isAwaited);
  };
}
