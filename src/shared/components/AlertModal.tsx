import { useEffect, useState } from 'react';
import {
  Animated,
  Keyboard,
  Modal,
  type ModalProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { animate } from '@/platform/motion';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { WINDOW_BREADTH } from '@/shared/utilities/window';

interface AlertModalProps extends ModalProps {
  /** A tap beside the card, Escape or the Back button. */
  onClose: () => void;
  /** Laid over the card's own. */
  cardStyle?: StyleProp<ViewStyle>;
}

/** A card in the middle of the dimmed screen. */
export function AlertModal({ children, onClose, cardStyle, visible = true, ...modal }: AlertModalProps) {
  const [lift] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!visible) return;
    lift.setValue(spacing(3));
    animate(lift, 0, 300);
  }, [visible, lift]);

  useEffect(() => {
    // Only iOS tells of its keyboard beforehand. Android makes room for it by itself.
    const listeners = [
      Keyboard.addListener('keyboardWillShow', () => animate(lift, -124, 300)),
      Keyboard.addListener('keyboardWillHide', () => animate(lift, 0, 300)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [lift]);

  return (
    <Modal
      transparent
      animationType="fade"
      statusBarTranslucent
      onRequestClose={onClose}
      visible={visible}
      {...modal}
    >
      <Backdrop testID="alert-backdrop" onStartShouldSetResponder={() => true} onResponderRelease={onClose} />
      <Place pointerEvents="box-none" style={{ transform: [{ translateY: lift }] }}>
        <Card style={cardStyle}>{children}</Card>
      </Place>
    </Modal>
  );
}

const Backdrop = styled(View)({
  ...StyleSheet.absoluteFill,
  backgroundColor: withAlpha(colors.black, 50),
});
const Place = styled(Animated.View)({
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: spacing(5),
});
const Card = styled(View)((theme) => ({
  width: 0.88 * WINDOW_BREADTH,
  maxWidth: 420,
  maxHeight: '100%',
  borderRadius: spacing(1),
  overflow: 'hidden',
  // On a dark page the dark card needs an edge.
  borderWidth: theme.borderWidth,
  borderColor: withAlpha(colors.white, 25),
  backgroundColor: theme.background,
}));
