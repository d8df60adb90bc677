import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BareModal } from '@/shared/modals/BareModal';
import { styled } from '@/shared/theme/styled';

interface RNModalProps {
  isVisible: boolean;
  /** For screen readers. */
  label: string;
  /** Called on Escape and on the Back button. */
  onClose: () => void;
  children: ReactNode;
}

/** A panel that slides over a step from the right. */
export const RNModal = ({ isVisible, children, ...modal }: RNModalProps) => (
  <BareModal shape="page" slidesIn isOpen={isVisible} {...modal}>
    <Panel>{children}</Panel>
  </BareModal>
);

const Panel = styled(View)((theme) => ({ flex: 1, backgroundColor: theme.background }));
