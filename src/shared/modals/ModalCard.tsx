import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ModalScrollView } from '@/platform/modals/ModalScrollView';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { BareModal, type BareModalProps } from './BareModal';

interface ModalCardProps extends Pick<BareModalProps, 'isOpen' | 'label' | 'waitsForOthers'> {
  /** Called for a tap beside the card, Escape and the Back button. */
  onClose: () => void;
  /** Shown above the children. Doesn't scroll with them. */
  header?: ReactNode;
  /** Shown below the children. Doesn't scroll with them. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card in the middle of the dimmed screen, above the keyboard. Scrolls if its content doesn't fit. */
export function ModalCard({ header, footer, style, children, ...modal }: ModalCardProps) {
  return (
    <BareModal shape="card" onPressOutside={modal.onClose} {...modal}>
      <Card style={style}>
        {header}
        <ModalScrollView keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
          {children}
        </ModalScrollView>
        {footer}
      </Card>
    </BareModal>
  );
}

const Card = styled(View)((theme) => ({
  width: '88%',
  maxWidth: 420,
  maxHeight: '100%',
  borderRadius: spacing(1),
  overflow: 'hidden',
  // In the dark theme, the card needs a border to stand out.
  borderWidth: theme.borderWidth,
  borderColor: withAlpha(colors.white, 25),
  backgroundColor: theme.rowHighlighted,
}));
