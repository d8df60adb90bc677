import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

interface LayerProps {
  /** Nothing lies over it or stands before it. */
  isInFront: boolean;
  children: ReactNode;
}

/** Fills its place. While it is not in front, neither a browser's focus nor a screen reader gets into it. */
export const Layer = ({ isInFront, children }: LayerProps) => (
  <View aria-hidden={!isInFront} style={{ flex: 1 }} {...keepFocusOut(!isInFront)}>
    {children}
  </View>
);

/** React Native does not know this input: only browsers take it. */
const keepFocusOut = (inert: boolean) => ({ inert }) as ViewProps;
