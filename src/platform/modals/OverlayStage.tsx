import type { ReactNode } from 'react';

/**
 * Wraps a screen that is presented over another one and only shows a modal. iOS presents such a screen above
 * the whole application including its `ModalStage`, whose modals then get no touches. So it needs a stage of
 * its own there.
 */
export const OverlayStage = ({ children }: { children: ReactNode }) => children;
