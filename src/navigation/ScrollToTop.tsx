import { createContext, type ReactNode, useContext } from 'react';
import { Touchable } from '@/shared/components/Touchable';

/** Scrolls the open tab's list to the top, as a press on the open tab does. */
export const ScrollToTopContext = createContext(() => {});

/** Scrolls the tab's list to the top when tapped. Keyboard and screen reader use the tab bar for that. */
export const ScrollToTop = ({ children }: { children: ReactNode }) => (
  <Touchable accessible={false} focusable={false} onPress={useContext(ScrollToTopContext)}>
    {children}
  </Touchable>
);
