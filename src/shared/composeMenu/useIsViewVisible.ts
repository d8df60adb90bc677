import { useIsFocused } from '@react-navigation/native';
import { useAppSelector } from '@/store/hooks';

/** Whether the rider sees the calling screen: it is in front, and ride tracking does not lie over it. */
export function useIsViewVisible(): boolean {
  const isTracking = useAppSelector(({ tracking }) => tracking.isVisible);
  return useIsFocused() && !isTracking;
}
