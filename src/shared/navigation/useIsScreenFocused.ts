import type { NavigationContext } from '@react-navigation/native';
import { type ContextType, useSyncExternalStore } from 'react';

/** `useIsFocused` that also works outside the screens. */
export function useIsScreenFocused(navigation: ContextType<typeof NavigationContext>): boolean {
  return useSyncExternalStore(
    (onChange) => {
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
