import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onBackPress } from '../backButton';
import { inertProps } from '../inertProps';
import { KeyboardAvoidingView } from '../KeyboardAvoidingView';
import { animate, isMotionReduced, spring } from '../motion';
import { currentFocus, moveFocus, returnFocus } from './focus';
import type { ModalProps } from './ModalProps';

interface ModalFrameProps extends ModalProps {
  isInFront: boolean;
  isClosing: boolean;
  /** Called after the closing animation. */
  onClosed: () => void;
}

const MOVE_MS = 250;
/** The time in which the spring of a sliding page comes to rest. */
const SLIDE_MS = 500;
/** The distance between a card or a sheet and the screen's edges, in points. */
const MARGIN = 16;

/** The frame of every modal: position, animation, focus and Back button. */
export function ModalFrame(props: ModalFrameProps) {
  const { label, shape, backdropColor, isSeeThrough = false, isInFront, isClosing } = props;
  const { onPressOutside, slidesIn = false, children } = props;
  const usualMs = slidesIn ? SLIDE_MS : MOVE_MS;
  const moveMs = props.isInstant || shape === 'menu' ? 0 : usualMs;
  const frame = useRef<View>(null);
  const [progress] = useState(() => new Animated.Value(moveMs ? 0 : 1));
  const { top, bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();

  const close = useEffectEvent(props.onClose);
  const finishClosing = useEffectEvent(props.onClosed);
  useEffect(() => {
    if (slidesIn) spring(progress, isClosing ? 0 : 1, { bounciness: 0 });
    else animate(progress, isClosing ? 0 : 1, moveMs);
    if (isClosing) {
      const timer = setTimeout(() => finishClosing(), isMotionReduced() ? 0 : moveMs);
      return () => clearTimeout(timer);
    }
    return onBackPress(() => {
      close();
      return true;
    });
  }, [isClosing, progress, slidesIn, moveMs]);

  const [opener] = useState(currentFocus);
  const takeFocus = useEffectEvent(() => {
    if (frame.current) moveFocus(opener, frame.current, props.initialFocus?.current ?? frame.current);
  });
  useEffect(() => {
    if (isClosing) returnFocus(opener);
    else takeFocus();
  }, [isClosing, opener]);

  const slideFrom = (distance: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  const position = {
    card: [styles.card, { paddingTop: top + MARGIN, paddingBottom: bottom + MARGIN }],
    sheet: [styles.sheet, { paddingTop: top + MARGIN }],
    menu: undefined,
    page: undefined,
  }[shape];
  const motion = {
    card: [],
    sheet: [{ translateY: slideFrom(240) }],
    menu: [],
    page: [{ translateX: slideFrom(slidesIn ? width : 48) }],
  }[shape];

  return (
    <View
      ref={frame}
      role="dialog"
      aria-label={label}
      aria-modal={!isSeeThrough}
      tabIndex={-1}
      pointerEvents={isSeeThrough ? 'box-none' : 'auto'}
      style={styles.frame}
      {...inertProps(!isInFront)}
    >
      {shape !== 'page' && (
        <Animated.View
          testID="modal-backdrop"
          style={[
            StyleSheet.absoluteFill,
            shape !== 'menu' && styles.backdrop,
            backdropColor !== undefined && { backgroundColor: backdropColor },
            { opacity: progress },
          ]}
          onStartShouldSetResponder={() => true}
          onResponderRelease={onPressOutside}
        />
      )}
      <KeyboardAvoidingView pointerEvents="box-none" style={styles.fill}>
        <Animated.View
          pointerEvents="box-none"
          style={[styles.fill, position, { opacity: slidesIn ? 1 : progress, transform: motion }]}
        >
          {children}
        </Animated.View>
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  // No focus ring: the frame only has the focus so that screen readers start here.
  frame: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  fill: { flex: 1 },
  card: { alignItems: 'center', justifyContent: 'center' },
  sheet: { alignItems: 'center', justifyContent: 'flex-end' },
});
