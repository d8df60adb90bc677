import { useNavigation } from '@react-navigation/native';
import { fetchCoordinates } from '@/api/activities';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useToast } from '@/shared/toasts/useToast';

/** The ride whose map the rider has asked for last. Each ride in a list has its own hook. */
let chosenId: string | undefined;

/** Returns a function that opens the map of a ride. It takes the activity's id. */
export function useOnViewMap(): (activityId: string) => Promise<void> {
  const navigation = useNavigation();
  const { showLoading, hide } = useToast();
  const [open, isBusy] = useAsyncTask(async (activityId: string) => {
    const toast = showLoading();
    /** Whether the rider still waits for this map. */
    const isAwaited = () => navigation.isFocused() && chosenId === activityId;
    try {
      const coordinates = await fetchCoordinates(activityId).finally(() => hide(toast));
      if (isAwaited()) navigation.navigate(SignedInRoutes.ActivityMapView, { coordinates });
    } catch (error) {
      if (isAwaited()) throw error;
      logger.error(error);
    }
  }, I18n.t('client.activities.routeError'));
  return async (activityId) => {
    chosenId = activityId;
    if (!isBusy) await open(activityId);
  };
}
