import { createContext, type ReactNode, use } from 'react';
import { Touchable } from '@/shared/components/Touchable';

/** Does what a press on the tab that is open already does: its list goes to the top. */
export const ToTopContext = createContext(() => {});

/** Takes the tab's list to its top with a tap. The keyboard and screen readers have the tab bar for that. */
export const ToTop = ({ children }: { children: ReactNode }) => (
  <Touchable accessible={false} focusable={false} onPress={use(ToTopContext)}>
    {children}
  </Touchable>
);
