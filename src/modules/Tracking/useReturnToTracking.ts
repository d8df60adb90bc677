import { useNavigation } from '@react-navigation/native';
import { useToggleTrackingMap } from './trackingSlice';

/** How long the tracking screen takes to cover the screen below it. */
const COVERED_MS = 500;

/** Returns a function that shows the tracking screen again. The current screen closes once it is covered. */
export function useReturnToTracking(): () => void {
  const navigation = useNavigation();
  const showTracking = useToggleTrackingMap();
  return () => {
    showTracking();
    setTimeout(() => {
      if (navigation.isFocused()) navigation.goBack();
    }, COVERED_MS);
  };
}
