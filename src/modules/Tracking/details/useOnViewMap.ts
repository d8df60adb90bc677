import { useNavigation } from '@react-navigation/native';
import { fetchCoordinates } from '@/api/activities';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { useAttempt } from '@/shared/hooks/useAttempt';
import { useToast } from '@/shared/toasts/useToast';

/** Gives what opens the map of a ride's way. It takes the activity's id. */
export function useOnViewMap(): (activityId: string) => Promise<void> {
  const navigation = useNavigation();
  const { showLoading, hide } = useToast();
  const [open, isBusy] = useAttempt(async (activityId: string) => {
    const toast = showLoading();
    const coordinates = await fetchCoordinates(activityId).finally(() => hide(toast));
    // The rider may have gone elsewhere meanwhile.
    if (navigation.isFocused()) navigation.navigate(SignedInRoutes.ActivityMapView, { coordinates });
  }, I18n.t('client.activities.routeError'));
  return async (activityId) => {
    if (!isBusy) await open(activityId);
  };
}
