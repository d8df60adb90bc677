import { type ReactNode, type RefObject, useContext, useId, useLayoutEffect } from 'react';
import type { View } from 'react-native';
import { ChangeStageContext } from './ModalStage';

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

/**
 * Shows its children over everything that stands in the same `ModalStage`, also over a modal from which it was opened, for
 * as long as it is there. They are drawn there and not here: contexts have to be handed on to them.
 */
export function Modal(props: ModalProps): null {
  const change = useContext(ChangeStageContext);
  const id = useId();
  // In the same moment as the rest of the screen: a text field would lose its cursor otherwise.
  useLayoutEffect(() => change({ type: 'draw', id, props }));
  useLayoutEffect(() => () => change({ type: 'close', id }), [id, change]);
  return null;
}
