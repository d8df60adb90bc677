import { useContext, useId, useLayoutEffect } from 'react';
import type { ModalProps } from './ModalProps';
import { StageDispatchContext } from './ModalStage';

export type { ModalProps } from './ModalProps';

/**
 * Shows its children above everything else in the surrounding `ModalStage`, including the modal from which it
 * was opened, for as long as it is mounted. The stage renders them, so React contexts from here have to be
 * passed on.
 */
export function Modal(props: ModalProps): null {
  const dispatch = useContext(StageDispatchContext);
  const id = useId();
  // A layout effect, so that the modal updates in the same frame as its screen. Otherwise text fields would
  // lose their cursor.
  useLayoutEffect(() => dispatch({ type: 'show', id, props }));
  useLayoutEffect(() => () => dispatch({ type: 'close', id }), [id, dispatch]);
  return null;
}
