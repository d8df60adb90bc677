import type { ReactNode } from 'react';

interface ScreenFocusProps {
  /** The screens of the stack. The last one is in front. */
  routes: readonly { readonly key: string }[];
  children: ReactNode;
}

/** Wraps a stack of screens: in browsers a new screen takes the focus, and gives it back. Phones do this by themselves. */
export const ScreenFocus = ({ children }: ScreenFocusProps): ReactNode => children;
