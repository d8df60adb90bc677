import type { ReactNode, RefObject } from 'react';
import type { View } from 'react-native';

export interface ModalProps {
  /** For screen readers. */
  label: string;
  /**
   * A card in the centre or a sheet at the bottom, each over the dimmed screen; a menu, which positions and moves itself
   * and dims the screen as it likes; or a full page.
   */
  shape: 'card' | 'sheet' | 'menu' | 'page';
  /** The veil over the screen. By default it is black at 50 %, and a menu has none. */
  backdropColor?: string;
  /** Called on Escape and on the Back button. */
  onClose: () => void;
  /** Called on a tap outside. Without it such a tap does nothing. Not for pages. */
  onPressOutside?: () => void;
  /** For modals that the rider didn't ask for: they wait until no other modal is open. */
  waitsForOthers?: boolean;
  /**
   * For a page that leaves a part of the screen below visible and usable, such as the map on which a place is
   * chosen.
   */
  isSeeThrough?: boolean;
  /** For a page that slides in from the right edge of the screen, and out again. */
  slidesIn?: boolean;
  /** Appears and disappears without a transition. */
  isInstant?: boolean;
  /** Gets the initial focus instead of the modal itself. */
  initialFocus?: RefObject<View | null>;
  children: ReactNode;
}
