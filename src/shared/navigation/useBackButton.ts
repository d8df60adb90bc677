import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { onBackPress } from '@/platform/backButton';

/** Gives true when it took the press. Otherwise the press goes on, and in the end a screen back. */
type BackHandler = () => boolean | undefined;

const register = (handler: BackHandler) => onBackPress(() => handler() === true);

/** Asks the handler at each press of the Back button while the calling screen is in front. */
export function useBackButton(handler: BackHandler): void {
  useFocusEffect(useCallback(() => register(handler), [handler]));
}

/** The same for what lies outside every screen: asks the handler as long as the caller exists. */
export function useBackButtonOutsideNavigation(handler: BackHandler): void {
  useEffect(() => register(handler), [handler]);
}
