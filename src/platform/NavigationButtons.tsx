import { NavigationBar } from 'expo-navigation-bar';
import type { ReactNode } from 'react';

interface Props {
  /** Whether the screen behind them is dark. */
  readonly areOnDark: boolean;
}

/** Colours Android's navigation buttons, which otherwise keep the phone's theme. The last one rendered decides. */
export function NavigationButtons({ areOnDark }: Props): ReactNode {
  return <NavigationBar style={areOnDark ? 'light' : 'dark'} />;
}
