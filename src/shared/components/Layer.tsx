import { createContext, type ReactNode, use } from 'react';
import { View, type ViewProps } from 'react-native';

interface LayerProps {
  /** Nothing lies over it or stands before it. */
  isInFront: boolean;
  children: ReactNode;
}

/** Whether all layers around are in front. */
export const InFrontContext = createContext(true);

/** Fills its place. While it is not in front, neither a browser's focus nor a screen reader gets into it. */
export function Layer({ isInFront, children }: LayerProps) {
  const isAround = use(InFrontContext);
  return (
    <View aria-hidden={!isInFront} style={{ flex: 1 }} {...keepFocusOut(!isInFront)}>
      <InFrontContext value={isAround && isInFront}>{children}</InFrontContext>
    </View>
  );
}

/** React Native does not know this input: only browsers take it. */
const keepFocusOut = (inert: boolean) => ({ inert }) as ViewProps;
