import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useBackButton } from '@/shared/navigation/useBackButton';
import { useToggleTrackingMap } from './trackingSlice';

/** How long the tracking screen takes to cover the screen below it. */
const COVERED_MS = 500;

/**
 * For screens that were opened from the tracking screen (`isFromTracking`): Back shows that one again. Returns the
 * function for the header's button.
 */
export function useReturnToTracking(isFromTracking: boolean): () => void {
  const navigation = useNavigation();
  const showTracking = useToggleTrackingMap();

  function returnToTracking(): void {
    showTracking();
    // The current screen closes once it is covered.
    setTimeout(() => {
      if (navigation.isFocused()) navigation.goBack();
    }, COVERED_MS);
  }

  useBackButton(() => {
    if (isFromTracking) returnToTracking();
    return isFromTracking;
  });

  // An iPhone's swipe closes the screen without the Back button. Nothing else pops it.
  const onRemove = useEffectEvent((action: string) => {
    if (isFromTracking && action === 'POP') showTracking();
  });
  useEffect(
    () => navigation.addListener('beforeRemove', ({ data }) => onRemove(data.action.type)),
    [navigation],
  );

  return returnToTracking;
}
