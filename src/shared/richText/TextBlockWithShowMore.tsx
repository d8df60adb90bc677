import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { RichTextProps } from './RichText';

export interface TextBlockWithShowMoreProps extends Omit<RichTextProps, 'enabled' | 'linkStyle'> {
  /** 0 shows the whole text. */
  numberOfLines: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A text of a few lines, which a link below it opens and closes again. */
export function TextBlockWithShowMore(_props: TextBlockWithShowMoreProps): ReactNode {
  return null;
}
