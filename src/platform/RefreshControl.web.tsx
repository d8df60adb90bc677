import {
  type CSSProperties,
  type MouseEvent,
  type PointerEvent,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react';
import { ActivityIndicator, type RefreshControlProps } from 'react-native';
import { clamp } from './clamp';
import { isMotionReduced } from './motion';

/** The spinner's distance from the edge while the list loads, in points. */
const LOADING_DISTANCE = 64;
/** How far the spinner can be pulled, in points. */
const MAX_DISTANCE = 96;
/** The largest movement of a tap, in points. */
const TOUCH_SLOP = 10;
/** The spinner moves this much of the finger's distance. */
const RESISTANCE = 0.5;

/** The position of a finger or a mouse. */
interface Point {
  clientX: number;
  clientY: number;
}
const isMouse = ({ pointerType }: PointerEvent) => pointerType === 'mouse';

interface Props extends RefreshControlProps {
  /** The list, which React Native for Web renders inside the refresh control. */
  children?: ReactNode;
  /** An inverted list starts at the bottom and is pulled up. */
  inverted?: boolean | null;
}

/** Pull to refresh with a spinner over the list. Browsers have it only for whole pages. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  progressBackgroundColor,
  progressViewOffset = 0,
  children,
  inverted,
}: Props) {
  const direction = inverted ? -1 : 1;
  const edge = inverted ? 'bottom' : 'top';
  const frame = useRef<HTMLDivElement>(null);
  const spinner = useRef<HTMLDivElement>(null);
  const start = useRef<Point>(undefined);
  const pullDistance = useRef<number>(undefined);

  function canPull(): boolean {
    const { scrollTop = 0, scrollHeight = 0, clientHeight = 0 } = frame.current?.firstElementChild ?? {};
    return enabled && (inverted ? scrollHeight - clientHeight - scrollTop < 1 : scrollTop <= 0);
  }

  // Browsers handle all touches that can scroll. At the top of the list, this takes the downward pull away
  // from the browser.
  const updateTouchAction = useEffectEvent((list: HTMLElement) => {
    list.style.touchAction = canPull() ? `pan-x ${inverted ? 'pan-up' : 'pan-down'} pinch-zoom` : '';
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: both decide whether the list can be pulled
  useEffect(() => {
    const list = frame.current?.firstElementChild as HTMLElement | null | undefined;
    if (!list) return;
    const onScroll = () => updateTouchAction(list);
    onScroll();
    list.addEventListener('scroll', onScroll, { passive: true });
    return () => list.removeEventListener('scroll', onScroll);
  }, [enabled, inverted]);

  useEffect(
    () => moveSpinner(spinner.current, refreshing ? direction * LOADING_DISTANCE : 0),
    [refreshing, direction],
  );

  function startPull({ clientX, clientY }: Point) {
    pullDistance.current = undefined;
    start.current = !refreshing && canPull() ? { clientX, clientY } : undefined;
  }

  function movePull({ clientX, clientY }: Point) {
    if (!start.current) return;
    const distance = direction * (clientY - start.current.clientY) - TOUCH_SLOP;
    if (pullDistance.current === undefined) {
      if (Math.abs(clientX - start.current.clientX) > TOUCH_SLOP || distance < -2 * TOUCH_SLOP)
        start.current = undefined;
      if (!start.current || distance < 0) return;
    }
    pullDistance.current = clamp(distance * RESISTANCE, 0, MAX_DISTANCE);
    moveSpinner(spinner.current, direction * pullDistance.current, true);
  }

  function endPull() {
    start.current = undefined;
    // Hides the spinner again, unless the refresh has started by now.
    if (pullDistance.current !== undefined) moveSpinner(spinner.current, 0);
  }

  function releasePull() {
    if (start.current && (pullDistance.current ?? 0) >= LOADING_DISTANCE) onRefresh?.();
    endPull();
  }

  /** A mouse also clicks when it is released after a pull. */
  function suppressClick(event: MouseEvent) {
    if (pullDistance.current !== undefined) event.stopPropagation();
    pullDistance.current = undefined;
  }

  return (
    <div
      ref={frame}
      style={styles.frame}
      // Touch events for fingers, since browsers stop sending pointer events once they scroll; pointer events
      // only for mice.
      onTouchStart={({ touches }) => touches[0] && startPull(touches[0])}
      onTouchMove={({ touches }) => touches[0] && movePull(touches[0])}
      onTouchEnd={releasePull}
      onTouchCancel={endPull}
      onPointerDown={(event) => isMouse(event) && event.button === 0 && startPull(event)}
      onPointerMove={(event) => {
        if (!isMouse(event)) return;
        movePull(event);
        if (pullDistance.current !== undefined) event.currentTarget.setPointerCapture(event.pointerId);
      }}
      onPointerUp={(event) => isMouse(event) && releasePull()}
      onClickCapture={suppressClick}
    >
      {children}
      <div
        ref={spinner}
        aria-hidden={!refreshing}
        style={{
          ...styles.spinner,
          [edge]: progressViewOffset - SIZE,
          backgroundColor: progressBackgroundColor?.toString(),
        }}
      >
        <ActivityIndicator color={tintColor} animating={refreshing} hidesWhenStopped={false} />
      </div>
    </div>
  );
}

function moveSpinner(spinner: HTMLElement | null, distance: number, isPulled = false): void {
  if (!spinner) return;
  spinner.style.transition = isPulled || isMotionReduced() ? 'none' : 'transform 200ms, opacity 200ms';
  spinner.style.transform = `translateY(${distance}px)`;
  spinner.style.opacity = `${Math.min(1, Math.abs(distance) / LOADING_DISTANCE)}`;
}

const SIZE = 40;

const styles = {
  frame: {
    position: 'relative',
    flex: '1 1 auto',
    minHeight: 0,
    display: 'flex',
    flexDirection: 'column',
    overflow: 'hidden',
  },
  spinner: {
    position: 'absolute',
    left: `calc(50% - ${SIZE / 2}px)`,
    width: SIZE,
    height: SIZE,
    display: 'grid',
    placeItems: 'center',
    borderRadius: '50%',
    boxShadow: '0 1px 4px #0006',
    opacity: 0,
    pointerEvents: 'none',
  },
} as const satisfies Record<string, CSSProperties>;
