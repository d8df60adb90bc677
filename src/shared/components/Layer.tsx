import { createContext, type ReactNode, use } from 'react';
import { View } from 'react-native';
import { inertProps } from '@/platform/inertProps';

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
    <View style={{ flex: 1 }} {...inertProps(!isInFront)}>
      <InFrontContext value={isAround && isInFront}>{children}</InFrontContext>
    </View>
  );
}
