import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ModalScrollView } from '@/platform/modals/ModalScrollView';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useWindowBreadth } from '@/shared/utilities/window';
import { BareModal, type BareModalProps } from './BareModal';

interface AlertModalProps extends Pick<BareModalProps, 'isOpen' | 'label' | 'waitsForOthers'> {
  /** Called for a tap beside the card, Escape and the Back button. */
  onClose: () => void;
  /** Shown below the children. Doesn't scroll with them. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card in the middle of the dimmed screen, above the keyboard. Scrolls if its content doesn't fit. */
export function AlertModal({ footer, style, children, ...modal }: AlertModalProps) {
  return (
    <BareModal shape="card" onPressOutside={modal.onClose} {...modal}>
      <Card style={[{ width: 0.88 * useWindowBreadth() }, style]}>
        <ModalScrollView keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
          {children}
        </ModalScrollView>
        {footer}
      </Card>
    </BareModal>
  );
}

const Card = styled(View)((theme) => ({
  maxHeight: '100%',
  borderRadius: spacing(1),
  overflow: 'hidden',
  backgroundColor: theme.background,
}));
