import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

interface TabSceneProps {
  /** Whether the tab is the one in front. */
  isShown: boolean;
  children: ReactNode;
}

/** What a tab of a `TabView` holds. The tabs beside the one in front keep a browser's focus out. */
export const TabScene = ({ isShown, children }: TabSceneProps) => (
  <View style={{ flex: 1 }} {...keepFocusOut(!isShown)}>
    {children}
  </View>
);

/** React Native does not know this input: only browsers take it. */
export const keepFocusOut = (inert: boolean) => ({ inert }) as ViewProps;
