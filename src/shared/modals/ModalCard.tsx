import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { WINDOW_BREADTH } from '@/shared/utilities/window';
import { BareModal, type BareModalProps } from './BareModal';

interface ModalCardProps extends Pick<BareModalProps, 'isOpen' | 'label' | 'isUnasked'> {
  /** A tap beside the card, Escape or the Back button. */
  onClose: () => void;
  /** Keeps its place in the card while the children scroll. */
  fixed?: ReactNode;
  /** The same, below them. */
  foot?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card in the middle of the dimmed screen, or of what the keyboard leaves of it. What has no room scrolls. */
export function ModalCard({ fixed, foot, style, children, ...modal }: ModalCardProps) {
  return (
    <BareModal shape="card" onPressBeside={modal.onClose} {...modal}>
      <Card style={style}>
        {fixed}
        <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
          {children}
        </KeyboardAwareScrollView>
        {foot}
      </Card>
    </BareModal>
  );
}

const Card = styled(View)((theme) => ({
  width: 0.88 * WINDOW_BREADTH,
  maxWidth: 420,
  maxHeight: '100%',
  borderRadius: spacing(1),
  overflow: 'hidden',
  // On a dark page the dark card needs an edge.
  borderWidth: theme.borderWidth,
  borderColor: withAlpha(colors.white, 25),
  backgroundColor: theme.rowHighlighted,
}));
