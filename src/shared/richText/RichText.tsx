import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { EntityType } from './entities';

export interface RichTextProps {
  text?: string | null;
  /** With mention tokens; goes before `text`. */
  richText?: string | null;
  /** What is found in the text; all kinds when absent. */
  enabled?: readonly EntityType[];
  isThemed?: boolean;
  linkStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A text whose mentions, hashtags and links can be pressed. */
export function RichText(_props: RichTextProps): ReactNode {
  return null;
}
