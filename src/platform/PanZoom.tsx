import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { animate } from './motion';
import { limitTransform, type PanZoomLimits, type Point, type Transform, zoomTo } from './panZoomGeometry';
import { onWheel } from './wheel';

interface PanZoomProps extends PanZoomLimits {
  /** Called after a single tap. A double tap zooms. */
  onTap?: () => void;
  /** Called after a swipe down while the content isn't enlarged. */
  onSwipeDown?: () => void;
  /**
   * Called after a horizontal swipe while the content isn't enlarged: 1 for a swipe to the left (next), -1 to
   * the right (previous).
   */
  onSwipeAside?: (step: 1 | -1) => void;
  /** Called with the new position after each gesture. At first the content is centred at `minScale`. */
  onChange?: (place: Transform) => void;
  children: ReactNode;
}

/** The largest movement of a tap, in points. */
const STRAY = 8;
const DOUBLE_TAP_MS = 250;
const SETTLE_MS = 250;
/** How far the content glides after the release: the finger's movement in this many milliseconds. */
const GLIDE_MS = 120;
/** The shortest swipe, in points. */
const SWIPE = 80;

interface Touch {
  /** State at the last change in the number of fingers. */
  readonly fingers: number;
  readonly middle: Point;
  readonly spread: number;
  readonly place: Transform;
  /** Where the first finger touched. */
  readonly start: Point;
  hasMoved: boolean;
  /** Points a millisecond. */
  speed: Point;
  last: Point & { time: number };
}

/** Zooms its children by pinch, double tap or mouse wheel, and pans them with one finger. */
export function PanZoom({ onTap, onSwipeDown, onSwipeAside, onChange, children, ...room }: PanZoomProps) {
  const { content, visible, minScale = 1, maxScale = 4 } = room;
  const frame = useRef<View>(null);
  const place = useRef<Transform>({ scale: minScale, x: 0, y: 0 });
  const touch = useRef<Touch>(null);
  const tap = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The middle of the visible area in the window. */
  const centre = useRef<Point>({ x: 0, y: 0 });
  const [values] = useState(() => ({
    scale: new Animated.Value(minScale),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));

  function show(next: Transform) {
    place.current = next;
    for (const name of ['scale', 'x', 'y'] as const) values[name].setValue(next[name]);
  }

  function settle(wanted: Transform) {
    const next = limitTransform(wanted, room);
    place.current = next;
    for (const name of ['scale', 'x', 'y'] as const) animate(values[name], next[name], SETTLE_MS);
    onChange?.(next);
  }

  function findCentre() {
    frame.current?.measureInWindow((x, y, width, height) => {
      centre.current = { x: x + width / 2, y: y + height / 2 };
    });
  }

  const fromCentre = ({ x, y }: Point) => ({ x: x - centre.current.x, y: y - centre.current.y });

  function move({ nativeEvent }: GestureResponderEvent) {
    const { middle, spread, fingers } = readTouches(nativeEvent.touches);
    const time = nativeEvent.timestamp;
    const before = touch.current;
    if (!before || before.fingers !== fingers) {
      touch.current = {
        fingers,
        middle,
        spread,
        place: place.current,
        start: before?.start ?? middle,
        // A gesture with a second finger is never a tap.
        hasMoved: before !== null,
        speed: { x: 0, y: 0 },
        last: { ...middle, time },
      };
      return;
    }
    const way = { x: middle.x - before.start.x, y: middle.y - before.start.y };
    if (!before.hasMoved && Math.hypot(way.x, way.y) < STRAY) return;
    before.hasMoved = true;
    const pause = Math.max(1, time - before.last.time);
    before.speed = { x: (middle.x - before.last.x) / pause, y: (middle.y - before.last.y) / pause };
    before.last = { ...middle, time };

    const scale = before.place.scale * (before.spread ? spread / before.spread : 1);
    const zoomed = zoomTo(before.place, soften(scale, minScale, maxScale), fromCentre(before.middle));
    const wanted = {
      ...zoomed,
      x: zoomed.x + middle.x - before.middle.x,
      y: zoomed.y + middle.y - before.middle.y,
    };
    const limited = limitTransform(wanted, room);
    const isPulled = fingers === 1 && wanted.scale <= minScale;
    show({
      scale: wanted.scale,
      // Beyond the limits the content follows the finger with resistance.
      x: isPulled && onSwipeAside ? wanted.x : limited.x + (wanted.x - limited.x) / 3,
      y: isPulled && onSwipeDown && wanted.y > limited.y ? wanted.y : limited.y + (wanted.y - limited.y) / 3,
    });
  }

  function letGo({ nativeEvent }: GestureResponderEvent) {
    const { current: ended } = touch;
    touch.current = null;
    if (!ended) return;
    if (!ended.hasMoved) return press(ended.middle);
    const { scale, x, y } = place.current;
    const rested = nativeEvent.timestamp - ended.last.time > 100;
    const glide = rested || ended.fingers > 1 ? 0 : GLIDE_MS;
    const end = { x: x + ended.speed.x * glide, y: y + ended.speed.y * glide };
    const rest = limitTransform(place.current, room);
    const way = { x: end.x - rest.x, y: end.y - rest.y };
    const isAside = Math.abs(way.x) > Math.abs(way.y);
    if (onSwipeDown && scale <= minScale && !isAside && way.y > SWIPE) return onSwipeDown();
    settle({ scale, ...end });
    if (onSwipeAside && scale <= minScale && isAside && Math.abs(way.x) > SWIPE)
      onSwipeAside(way.x < 0 ? 1 : -1);
  }

  function press(at: Point) {
    const isSecond = tap.current !== undefined;
    clearTimeout(tap.current);
    tap.current = undefined;
    if (isSecond) {
      const isLarge = place.current.scale > minScale * 1.01;
      settle(zoomTo(place.current, isLarge ? minScale : Math.min(maxScale, 2.5 * minScale), fromCentre(at)));
      return;
    }
    tap.current = setTimeout(() => {
      tap.current = undefined;
      onTap?.();
    }, DOUBLE_TAP_MS);
  }
  useEffect(() => () => clearTimeout(tap.current), []);

  const turnWheel = useEffectEvent((distance: number, at: Point) => {
    findCentre();
    const scale = place.current.scale * Math.exp(-distance / 300);
    const limited = Math.min(maxScale, Math.max(minScale, scale));
    show(limitTransform(zoomTo(place.current, limited, fromCentre(at)), room));
    onChange?.(place.current);
  });
  useEffect(() => onWheel(frame.current, (distance, at) => turnWheel(distance, at)), []);

  return (
    <View
      ref={frame}
      style={[styles.frame, visible]}
      onLayout={findCentre}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        findCentre();
        move(event);
      }}
      onResponderMove={move}
      onResponderRelease={letGo}
      onResponderTerminate={letGo}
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
function soften(scale: number, min: number, max: number): number {
  const limited = Math.min(max, Math.max(min, scale));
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
