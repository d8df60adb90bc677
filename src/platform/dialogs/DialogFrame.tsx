import { type ReactNode, type RefObject, useEffect, useState } from 'react';
import { Animated, Modal, Platform, StyleSheet, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { animate } from '../motion';
import { useDialogSurroundings } from './dialogContext';

interface DialogFrameProps {
  /** What a screen reader calls the dialog. */
  label: string;
  placement: 'center' | 'bottom';
  /** Escape and the Back button. */
  onCancel: () => void;
  /** A tap beside the dialog; without it such a tap does nothing. */
  onPressOutside?: () => void;
  /** The button that Enter presses as soon as the dialog is open. */
  initialFocus: RefObject<View | null>;
  children: ReactNode;
}

/** The backdrop and the place of a dialog. The modal keeps the keyboard's focus inside and gives it back. */
export function DialogFrame({
  label,
  placement,
  onCancel,
  onPressOutside,
  initialFocus,
  children,
}: DialogFrameProps) {
  const { theme } = useDialogSurroundings();
  const [shown] = useState(() => new Animated.Value(0));

  useEffect(() => animate(shown, 1, 180), [shown]);

  const arrival =
    placement === 'center'
      ? { scale: shown.interpolate({ inputRange: [0, 1], outputRange: [1.06, 1] }) }
      : { translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [48, 0] }) };

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      onRequestClose={onCancel}
      // Phones move the focus of their screen readers themselves.
      onShow={() => Platform.OS === 'web' && initialFocus.current?.focus()}
    >
      <Animated.View style={[styles.fill, { backgroundColor: theme.backdrop, opacity: shown }]}>
        <View
          style={styles.fill}
          testID="dialog-backdrop"
          onStartShouldSetResponder={() => true}
          onResponderRelease={onPressOutside}
        />
      </Animated.View>
      <View style={[styles.fill, styles[placement]]} pointerEvents="box-none">
        <Animated.View style={[styles.content, { opacity: shown, transform: [arrival] }]}>
          {children}
        </Animated.View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  center: { alignItems: 'center', justifyContent: 'center', padding: 24 },
  bottom: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingTop: 48,
    paddingHorizontal: 8,
    paddingBottom: 8 + (initialWindowMetrics?.insets.bottom ?? 0),
  },
  content: { width: '100%', maxWidth: 440, maxHeight: '100%', alignItems: 'center' },
});
