import { useEffect, useState } from 'react';
import {
  Animated,
  Modal,
  type ModalProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoidingView } from '@/platform/KeyboardAvoidingView';
import { animate } from '@/platform/motion';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { WINDOW_BREADTH } from '@/shared/utilities/window';
import { useTurn } from './modalTurns';

interface AlertModalProps extends ModalProps {
  /** A tap beside the card, Escape or the Back button. */
  onClose: () => void;
  /** Laid over the card's own. */
  cardStyle?: StyleProp<ViewStyle>;
}

/** A card in the middle of the dimmed screen, or of what the keyboard leaves of it. Waits until no other one is open. */
export function AlertModal({ children, onClose, cardStyle, visible = true, ...modal }: AlertModalProps) {
  const isOpen = useTurn(visible);
  const { top, bottom } = useSafeAreaInsets();
  const [lift] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isOpen) return;
    lift.setValue(spacing(3));
    animate(lift, 0, 300);
  }, [isOpen, lift]);

  return (
    <Modal
      transparent
      animationType="fade"
      statusBarTranslucent
      onRequestClose={onClose}
      visible={isOpen}
      {...modal}
    >
      <Backdrop testID="alert-backdrop" onStartShouldSetResponder={() => true} onResponderRelease={onClose} />
      <KeyboardAvoidingView pointerEvents="box-none" style={{ flex: 1 }}>
        <Place
          pointerEvents="box-none"
          style={{
            paddingTop: top + spacing(2),
            paddingBottom: bottom + spacing(2),
            transform: [{ translateY: lift }],
          }}
        >
          <Card style={cardStyle}>{children}</Card>
        </Place>
      </KeyboardAvoidingView>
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
