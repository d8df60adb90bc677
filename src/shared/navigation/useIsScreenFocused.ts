/*
 * Treats the navigation object from the context as an external store, so that a focus or blur
 * event causes a render only if the returned boolean has changed.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** `useIsFocused` that also works outside the screens. */
export function useIsScreenFocused(): boolean {
  const navigation = useContext(NavigationContext);
  return useSyncExternalStore(
    (onChange) => {
      // Without a navigation object nothing is subscribed, and the hook returns true.
      const unsubscribers = [
        navigation?.addListener('focus', onChange),
        navigation?.addListener('blur', onChange),
      ];
      return () => {
        for (const unsubscribe of unsubscribers) unsubscribe?.();
      };
    },
    () => navigation?.isFocused() ?? true,
  );
}
