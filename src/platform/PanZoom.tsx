import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { clamp } from './clamp';
import { animate } from './motion';
import {
  limitTransform,
  MAX_SCALE,
  MIN_SCALE,
  type PanZoomLimits,
  type Point,
  type Transform,
  zoomTo,
} from './panZoomGeometry';
import { onWheel } from './wheel';

interface PanZoomProps extends PanZoomLimits {
  /** Called after a single tap. A double tap zooms. */
  onTap?: () => void;
  /** Called after a swipe down while the content isn't enlarged. */
  onSwipeDown?: () => void;
  /** Called with the new position after each gesture. At first the content is centred at `MIN_SCALE`. */
  onChange?: (transform: Transform) => void;
  children: ReactNode;
}

/** The largest movement of a tap, in points. */
const TOUCH_SLOP = 8;
const DOUBLE_TAP_MS = 250;
const DOUBLE_TAP_SCALE = 2.5;
const SETTLE_MS = 250;
/** How far the content glides after the release: the finger's movement in this many milliseconds. */
const GLIDE_MS = 120;
/** The content doesn't glide if the finger has rested for longer than this before the release. */
const PAUSE_MS = 100;
/** The shortest swipe, in points. */
const MIN_SWIPE = 80;

interface Gesture {
  readonly fingers: number;
  /** The following values were measured when the number of fingers last changed. */
  readonly middle: Point;
  /** The distance between two fingers. */
  readonly spread: number;
  readonly transform: Transform;
  /** Where the first finger touched. */
  readonly start: Point;
  hasMoved: boolean;
  /** Points a millisecond. */
  speed: Point;
  last: Point & { time: number };
}

/** Zooms its children by pinch, double tap or mouse wheel, and pans them with one finger. */
export function PanZoom({ onTap, onSwipeDown, onChange, children, ...limits }: PanZoomProps) {
  const { content, visible } = limits;
  const frame = useRef<View>(null);
  const transform = useRef<Transform>({ scale: MIN_SCALE, x: 0, y: 0 });
  const gesture = useRef<Gesture>(null);
  /** Waits after a tap for a second one. */
  const tapTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The middle of the visible area in the window. */
  const centre = useRef<Point>({ x: 0, y: 0 });
  const [values] = useState(() => ({
    scale: new Animated.Value(MIN_SCALE),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));

  function setTransform(next: Transform) {
    transform.current = next;
    for (const name of ['scale', 'x', 'y'] as const) values[name].setValue(next[name]);
  }

  /** Animates to the nearest position within the limits. */
  function animateTo(target: Transform) {
    const next = limitTransform(target, limits);
    transform.current = next;
    for (const name of ['scale', 'x', 'y'] as const) animate(values[name], next[name], SETTLE_MS);
    onChange?.(next);
  }

  function measureCentre() {
    frame.current?.measureInWindow((x, y, width, height) => {
      centre.current = { x: x + width / 2, y: y + height / 2 };
    });
  }

  const fromCentre = ({ x, y }: Point) => ({ x: x - centre.current.x, y: y - centre.current.y });

  function handleMove({ nativeEvent }: GestureResponderEvent) {
    const { middle, spread, fingers } = readTouches(nativeEvent.touches);
    const time = nativeEvent.timestamp;
    const current = gesture.current;
    if (!current || current.fingers !== fingers) {
      gesture.current = {
        fingers,
        middle,
        spread,
        transform: transform.current,
        start: current?.start ?? middle,
        // A gesture with a second finger is never a tap.
        hasMoved: current !== null,
        speed: { x: 0, y: 0 },
        last: { ...middle, time },
      };
      return;
    }
    const movement = Math.hypot(middle.x - current.start.x, middle.y - current.start.y);
    if (!current.hasMoved && movement < TOUCH_SLOP) return;
    current.hasMoved = true;
    const elapsed = Math.max(1, time - current.last.time);
    current.speed = { x: (middle.x - current.last.x) / elapsed, y: (middle.y - current.last.y) / elapsed };
    current.last = { ...middle, time };

    const scale = current.transform.scale * (current.spread ? spread / current.spread : 1);
    const zoomed = zoomTo(current.transform, dampen(scale), fromCentre(current.middle));
    const target = {
      ...zoomed,
      x: zoomed.x + middle.x - current.middle.x,
      y: zoomed.y + middle.y - current.middle.y,
    };
    const limited = limitTransform(target, limits);
    const isSwipeDown = fingers === 1 && target.scale <= MIN_SCALE && target.y > limited.y;
    setTransform({
      scale: target.scale,
      // Beyond the limits the content follows the finger with resistance, unless a swipe there has a meaning.
      x: limited.x + (target.x - limited.x) / 3,
      y: isSwipeDown && onSwipeDown ? target.y : limited.y + (target.y - limited.y) / 3,
    });
  }

  function handleRelease({ nativeEvent }: GestureResponderEvent) {
    const { current: ended } = gesture;
    gesture.current = null;
    if (!ended) return;
    if (!ended.hasMoved) return handleTap(ended.middle);
    const { scale, x, y } = transform.current;
    const hasPaused = nativeEvent.timestamp - ended.last.time > PAUSE_MS;
    const glide = hasPaused || ended.fingers > 1 ? 0 : GLIDE_MS;
    const target = { scale, x: x + ended.speed.x * glide, y: y + ended.speed.y * glide };

    const limited = limitTransform(transform.current, limits);
    const swipe = { x: target.x - limited.x, y: target.y - limited.y };
    const isEnlarged = scale > MIN_SCALE;
    const isHorizontal = Math.abs(swipe.x) > Math.abs(swipe.y);
    if (onSwipeDown && !isEnlarged && !isHorizontal && swipe.y > MIN_SWIPE) return onSwipeDown();
    animateTo(target);
  }

  function handleTap(at: Point) {
    const isSecond = tapTimer.current !== undefined;
    clearTimeout(tapTimer.current);
    tapTimer.current = undefined;
    if (isSecond) {
      const isEnlarged = transform.current.scale > 1.01 * MIN_SCALE;
      const scale = isEnlarged ? MIN_SCALE : DOUBLE_TAP_SCALE;
      animateTo(zoomTo(transform.current, scale, fromCentre(at)));
      return;
    }
    tapTimer.current = setTimeout(() => {
      tapTimer.current = undefined;
      onTap?.();
    }, DOUBLE_TAP_MS);
  }
  useEffect(() => () => clearTimeout(tapTimer.current), []);

  const zoomByWheel = useEffectEvent((distance: number, at: Point) => {
    measureCentre();
    const scale = transform.current.scale * Math.exp(-distance / 300);
    const limited = clamp(scale, MIN_SCALE, MAX_SCALE);
    setTransform(limitTransform(zoomTo(transform.current, limited, fromCentre(at)), limits));
    onChange?.(transform.current);
  });
  useEffect(() => onWheel(frame.current, (distance, at) => zoomByWheel(distance, at)), []);

  return (
    <View
      ref={frame}
      style={[styles.frame, visible]}
      onLayout={measureCentre}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        measureCentre();
        handleMove(event);
      }}
      onResponderMove={handleMove}
      onResponderRelease={handleRelease}
      onResponderTerminate={handleRelease}
    >
      <Animated.View
        style={[
          content,
          { transform: [{ translateX: values.x }, { translateY: values.y }, { scale: values.scale }] },
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

function readTouches(touches: readonly { readonly pageX: number; readonly pageY: number }[]) {
  const [first = { pageX: 0, pageY: 0 }, second] = touches;
  if (!second) return { fingers: 1, spread: 0, middle: { x: first.pageX, y: first.pageY } };
  return {
    fingers: 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
    middle: { x: (first.pageX + second.pageX) / 2, y: (first.pageY + second.pageY) / 2 },
  };
}

/** Leaves a scale within the limits unchanged and dampens it beyond them. */
function dampen(scale: number): number {
  const limited = clamp(scale, MIN_SCALE, MAX_SCALE);
  return limited * (scale / limited) ** 0.3;
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    // For browsers only, which would otherwise scroll and zoom the page.
    touchAction: 'none',
  } as ViewStyle,
});
