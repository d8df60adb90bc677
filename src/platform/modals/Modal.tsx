import { useContext, useId, useLayoutEffect } from 'react';
import type { ModalProps } from './ModalProps';
import { ChangeStageContext } from './ModalStage';

export type { ModalProps } from './ModalProps';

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
