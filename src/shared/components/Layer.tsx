import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { inertProps } from '@/platform/inertProps';

interface LayerProps {
  /** Whether nothing covers it. */
  isInFront: boolean;
  children: ReactNode;
}

/** False as soon as one of the surrounding layers is covered. */
export const InFrontContext = createContext(true);

/** Fills its parent. While it is covered, it can't get the focus of a keyboard or a screen reader. */
export function Layer({ isInFront, children }: LayerProps) {
  const isParentInFront = useContext(InFrontContext);
  return (
    <View style={{ flex: 1 }} {...inertProps(!isInFront)}>
      <InFrontContext value={isParentInFront && isInFront}>{children}</InFrontContext>
    </View>
  );
}
