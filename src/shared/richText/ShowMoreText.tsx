import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface ShowMoreTextProps {
  children: ReactNode;
  /** 2 unless said otherwise. */
  numberOfLines?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Texts of a few lines, which a press on their faded end opens for good. */
export function ShowMoreText(_props: ShowMoreTextProps): ReactNode {
  return null;
}
