import { useNavigation } from '@react-navigation/native';
import { fetchCoordinates } from '@/api/activities';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useToast } from '@/shared/toasts/useToast';

/** Returns a function that opens the map of a ride. It takes the activity's id. */
export function useOnViewMap(): (activityId: string) => Promise<void> {
  const navigation = useNavigation();
  const { showLoading, hide } = useToast();
  const [open, isBusy] = useAsyncTask(async (activityId: string) => {
    const toast = showLoading();
    try {
      const coordinates = await fetchCoordinates(activityId).finally(() => hide(toast));
      if (navigation.isFocused()) navigation.navigate(SignedInRoutes.ActivityMapView, { coordinates });
    } catch (error) {
      // The error is only shown if the rider is still on this screen.
      if (navigation.isFocused()) throw error;
      logger.error(error);
    }
  }, I18n.t('client.activities.routeError'));
  return async (activityId) => {
    if (!isBusy) await open(activityId);
  };
}
