import type { ReactNode } from 'react';

/**
 * Stands around a screen that lies over another one and has only a modal to show. iOS puts such a screen over the whole
 * application, its modals as well, which then take no touches: there it gets a stage of its own.
 */
export const OverlayStage = ({ children }: { children: ReactNode }) => children;
