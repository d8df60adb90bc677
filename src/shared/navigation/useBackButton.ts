import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { onBackPress } from '@/platform/backButton';
import { useLatest } from '@/shared/hooks/useLatest';

/**
 * Returns true when it has handled the press. Otherwise the next handler is called, and finally the application goes
 * back one screen.
 */
type BackHandler = () => boolean | undefined;

/** Calls the handler when the Back button is pressed while the screen is focused. */
export function useBackButton(handler: BackHandler): void {
  useFocusEffect(useSubscribeToBackPress(handler));
}

/** `useBackButton` for components outside the navigator: calls the handler as long as the component is mounted. */
export function useBackButtonOutsideNavigation(handler: BackHandler): void {
  const subscribe = useSubscribeToBackPress(handler);
  useEffect(subscribe, [subscribe]);
}

/**
 * Returns a function that subscribes the handler. It stays the same, because subscribing again at each render would put
 * this handler before that of a modal that was opened later.
 */
function useSubscribeToBackPress(handler: BackHandler) {
  const latest = useLatest(handler);
  return useCallback(() => onBackPress(() => latest.current() === true), [latest]);
}
