import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { onBackPress } from '@/platform/backButton';

/**
 * Returns true when it has handled the press. Otherwise the next handler is called, and finally the application goes
 * back one screen.
 */
type BackHandler = () => boolean | undefined;

/** Calls the handler when the Back button is pressed while the screen is focused. */
export function useBackButton(handler: BackHandler): void {
  useFocusEffect(useRegistration(handler));
}

/** The same for components outside the navigator: calls the handler as long as the component is mounted. */
export function useBackButtonOutsideNavigation(handler: BackHandler): void {
  const register = useRegistration(handler);
  useEffect(register, [register]);
}

/**
 * Registers the handler only once. Registering it again at each render would put it before the handler of a modal that
 * was opened later.
 */
function useRegistration(handler: BackHandler) {
  const newest = useRef(handler);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  return useCallback(() => onBackPress(() => newest.current() === true), []);
}
