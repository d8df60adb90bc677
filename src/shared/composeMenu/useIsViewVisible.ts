import { useIsFocused } from '@react-navigation/native';
import { useAppSelector } from '@/store/hooks';

/** Whether the rider sees the screen: it is focused, and ride tracking does not cover it. */
export function useIsViewVisible(): boolean {
  const isTracking = useAppSelector(({ tracking }) => tracking.isVisible);
  return useIsFocused() && !isTracking;
}
