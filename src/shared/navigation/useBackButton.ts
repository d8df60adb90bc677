import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { onBackPress } from '@/platform/backButton';

/** Gives true when it took the press. Otherwise the press goes on, and in the end a screen back. */
type BackHandler = () => boolean | undefined;

/** Asks the handler at each press of the Back button while the calling screen is in front. */
export function useBackButton(handler: BackHandler): void {
  useFocusEffect(useRegistration(handler));
}

/** The same for what lies outside every screen: asks the handler as long as the caller exists. */
export function useBackButtonOutsideNavigation(handler: BackHandler): void {
  const register = useRegistration(handler);
  useEffect(register, [register]);
}

/** Stays the same at every drawing. Who registers anew would be asked before the modal above it. */
function useRegistration(handler: BackHandler) {
  const newest = useRef(handler);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  return useCallback(() => onBackPress(() => newest.current() === true), []);
}
