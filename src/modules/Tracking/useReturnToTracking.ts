import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useBackButton } from '@/shared/navigation/useBackButton';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useToggleTrackingMap } from './trackingSlice';

/** How long the tracking screen takes to cover the screen below it. */
const COVERED_MS = 500;

/**
 * For screens that were opened from the tracking screen (`isFromTracking`): Back shows that one again. Returns the
 * function for the header's button.
 */
export function useReturnToTracking(isFromTracking: boolean): () => void {
  const navigation = useNavigation();
  const closeScreen = useCloseScreen();
  const showTracking = useToggleTrackingMap();

  function returnToTracking(): void {
    showTracking();
    // The current screen closes once it is covered. By then, a link may have opened another one above it.
    setTimeout(() => (navigation.isFocused() ? navigation.goBack() : closeScreen()), COVERED_MS);
  }

  useBackButton(() => {
    if (isFromTracking) returnToTracking();
    return isFromTracking;
  });

  // An iPhone's swipe closes the screen without the Back button. Nothing else pops it while it is in front.
  const onRemove = useEffectEvent((action: string) => {
    if (isFromTracking && action === 'POP' && navigation.isFocused()) showTracking();
  });
  useEffect(
    () => navigation.addListener('beforeRemove', ({ data }) => onRemove(data.action.type)),
    [navigation],
  );

  return returnToTracking;
}
