import type { ReactElement } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ModalStage } from '@/platform/modals/ModalStage';

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** Wraps an element that opens modals with the host in which modals are rendered. */
export const withModals = (element: ReactElement) => (
  <SafeAreaInsetsContext value={noInsets}>
    <ModalStage>{element}</ModalStage>
  </SafeAreaInsetsContext>
);
