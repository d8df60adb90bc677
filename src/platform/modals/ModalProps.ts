import type { ReactNode, RefObject } from 'react';
import type { View } from 'react-native';

export interface ModalProps {
  /** What a screen reader calls it. */
  label: string;
  /** Over the dimmed screen a card in its middle, a sheet at its foot or a menu that finds its own place; or a whole page. */
  shape: 'card' | 'sheet' | 'menu' | 'page';
  /** Escape and the Back button. */
  onClose: () => void;
  /** A tap beside it, which a page does not have. Without it such a tap does nothing. */
  onPressBeside?: () => void;
  /** It opens by itself and not because the rider asked for it, so it waits until no other one is open. */
  isUnasked?: boolean;
  /** What shows beside the content of a page stays in reach, as the map does on which a place is chosen. */
  isSeeThrough?: boolean;
  /** Gets the focus in place of the whole modal. */
  initialFocus?: RefObject<View | null>;
  children: ReactNode;
}
