import type { ViewStyle } from 'react-native';

interface InnerFocusRing {
  readonly button: Pick<ViewStyle, 'outlineOffset'>;
  /** For content that would cover the ring. */
  readonly content: Pick<ViewStyle, 'zIndex'>;
}

/**
 * For buttons that reach the edge of what is visible: browsers draw their focus ring inside of them. Phones need nothing.
 */
export const innerFocusRing: InnerFocusRing = { button: {}, content: {} };
