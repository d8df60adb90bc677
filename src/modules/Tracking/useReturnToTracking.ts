import { useNavigation } from '@react-navigation/native';
import { useToggleTrackingMap } from './trackingSlice';

/** How long the tracking screen takes to cover what lies below it. */
const COVERED_MS = 500;

/** Gives what brings the tracking screen back. The screen that the rider leaves by it goes once nobody sees it. */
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
