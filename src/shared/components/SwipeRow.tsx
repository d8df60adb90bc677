import {
  createContext,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { clamp } from '@/platform/clamp';
import { HorizontalDrag } from '@/platform/HorizontalDrag';
import { keepFocus } from '@/platform/keepFocus';
import { animate, isMotionReduced, spring } from '@/platform/motion';
import { useTheme } from '@/shared/theme/ThemeProvider';

export interface SwipeRowHandle {
  readonly close: () => void;
}

interface SwipeRowProps {
  /** Closes the row from outside. */
  ref?: Ref<SwipeRowHandle>;
  children: ReactNode;
  /** The actions behind the row: an `UnderRow` with an `Option` for each. */
  actions: ReactNode;
  /** How far the row opens to the left: the width of all its options. */
  width: number;
  onOpen?: () => void;
  /** Briefly opens the row once, to show that it can be swiped. */
  preview?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The style of the moved part while the row is open. */
  openStyle?: StyleProp<ViewStyle>;
}

/** Closes the row around it, at once or after some milliseconds. */
export const CloseRowContext = createContext((_delay?: number) => {});

/** At most one row is open: opening another one closes it. */
let openRow: SwipeRowHandle | undefined;

/**
 * A row that reveals its actions when it is swiped. For keyboards and screen readers the actions follow the row, and it
 * opens when they get the focus.
 */
export function SwipeRow({
  ref,
  children,
  actions,
  width,
  onOpen,
  preview = false,
  style,
  openStyle,
}: SwipeRowProps) {
  const { deepBackground } = useTheme();
  const [offset] = useState(() => new Animated.Value(0));
  const [isOpen, setIsOpen] = useState(false);
  const [row] = useState<SwipeRowHandle>(() => ({
    close() {
      if (openRow === row) openRow = undefined;
      spring(offset, 0, SPRING);
      setIsOpen(false);
    },
  }));

  useImperativeHandle(ref, () => row, [row]);

  function open() {
    if (openRow !== row) openRow?.close();
    openRow = row;
    spring(offset, -width, SPRING);
    setIsOpen(true);
    if (!isOpen) onOpen?.();
  }

  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closeTimer.current), []);
  function close(delay?: number) {
    if (!delay) return row.close();
    closeTimer.current = setTimeout(() => {
      closeTimer.current = undefined;
      row.close();
    }, delay);
  }

  const limitOffset = (distance: number) => clamp(distance - (isOpen ? width : 0), -width, 0);

  useEffect(() => {
    if (!preview || isMotionReduced()) return;
    animate(offset, -width, PREVIEW_MS);
    const timer = setTimeout(() => {
      // The rider may have opened the row during the preview.
      if (openRow !== row) animate(offset, 0, PREVIEW_MS);
    }, 2.5 * PREVIEW_MS);
    return () => clearTimeout(timer);
  }, [preview, offset, width, row]);

  return (
    <View style={[styles.row, style]}>
      <Animated.View
        style={[
          { backgroundColor: deepBackground, transform: [{ translateX: offset }] },
          isOpen && openStyle,
        ]}
      >
        <HorizontalDrag
          isLeftOnly={!isOpen}
          onDrag={(distance) => offset.setValue(limitOffset(distance))}
          onRelease={(distance, speed) =>
            limitOffset(distance + speed * MOMENTUM_S) < -width / 2 ? open() : row.close()
          }
        >
          {children}
          {isOpen && (
            <Pressable
              testID="close-row"
              accessible={false}
              aria-hidden
              tabIndex={-1}
              style={StyleSheet.absoluteFill}
              onPress={row.close}
            />
          )}
        </HorizontalDrag>
      </Animated.View>
      <View
        // Not for touches: the dialog that an action opens would return the focus, which would open the row again.
        {...keepFocus}
        style={styles.actions}
        onFocus={open}
        onBlur={() => closeTimer.current === undefined && row.close()}
      >
        <CloseRowContext value={close}>{actions}</CloseRowContext>
      </View>
    </View>
  );
}

/** Stops where the actions end, or a gap would open beside them. */
const SPRING = { tension: 100, overshootClamping: true };
const PREVIEW_MS = 400;
/** A released row opens or closes as if it had continued at its speed for this time. */
const MOMENTUM_S = 0.1;

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  // After the row in the focus order, but drawn below it. Slightly lower, or its edges would shine through where the row
  // ends within a pixel.
  actions: { ...StyleSheet.absoluteFill, top: 1, bottom: 1, zIndex: -1 },
});
