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
import { isMotionReduced } from './motion';

/** How far down the spinner stays while it loads, and how far it can be pulled, in points. */
const REST = 64;
const FARTHEST = 96;
/** The largest movement of a press, in points. */
const STRAY = 10;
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
  const disc = useRef<HTMLDivElement>(null);
  const start = useRef<Point>(undefined);
  const pulled = useRef<number>(undefined);

  function canPull(): boolean {
    const { scrollTop = 0, scrollHeight = 0, clientHeight = 0 } = frame.current?.firstElementChild ?? {};
    return enabled && (inverted ? scrollHeight - clientHeight - scrollTop < 1 : scrollTop <= 0);
  }

  // Browsers handle all touches that can scroll. At the top of the list, this takes the downward pull away
  // from the browser.
  const share = useEffectEvent((list: HTMLElement) => {
    list.style.touchAction = canPull() ? `pan-x ${inverted ? 'pan-up' : 'pan-down'} pinch-zoom` : '';
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: both decide whether the list can be pulled
  useEffect(() => {
    const list = frame.current?.firstElementChild as HTMLElement | null | undefined;
    if (!list) return;
    const onScroll = () => share(list);
    onScroll();
    list.addEventListener('scroll', onScroll, { passive: true });
    return () => list.removeEventListener('scroll', onScroll);
  }, [enabled, inverted]);

  useEffect(() => place(disc.current, refreshing ? direction * REST : 0), [refreshing, direction]);

  function begin({ clientX, clientY }: Point) {
    pulled.current = undefined;
    start.current = !refreshing && canPull() ? { clientX, clientY } : undefined;
  }

  function move({ clientX, clientY }: Point) {
    if (!start.current) return;
    const way = direction * (clientY - start.current.clientY) - STRAY;
    if (pulled.current === undefined) {
      if (Math.abs(clientX - start.current.clientX) > STRAY || way < -2 * STRAY) start.current = undefined;
      if (!start.current || way < 0) return;
    }
    pulled.current = Math.max(0, Math.min(FARTHEST, way * RESISTANCE));
    place(disc.current, direction * pulled.current, true);
  }

  function cancel() {
    start.current = undefined;
    // Hides the spinner again, unless the refresh has started by now.
    if (pulled.current !== undefined) place(disc.current, 0);
  }

  function end() {
    if (start.current && (pulled.current ?? 0) >= REST) onRefresh?.();
    cancel();
  }

  /** A mouse also clicks when it is released after a pull. */
  function swallow(event: MouseEvent) {
    if (pulled.current !== undefined) event.stopPropagation();
    pulled.current = undefined;
  }

  return (
    <div
      ref={frame}
      style={styles.frame}
      // Touch events for fingers, since browsers stop sending pointer events once they scroll; pointer events
      // only for mice.
      onTouchStart={({ touches }) => touches[0] && begin(touches[0])}
      onTouchMove={({ touches }) => touches[0] && move(touches[0])}
      onTouchEnd={end}
      onTouchCancel={cancel}
      onPointerDown={(event) => isMouse(event) && event.button === 0 && begin(event)}
      onPointerMove={(event) => {
        if (!isMouse(event)) return;
        move(event);
        if (pulled.current !== undefined) event.currentTarget.setPointerCapture(event.pointerId);
      }}
      onPointerUp={(event) => isMouse(event) && end()}
      onClickCapture={swallow}
    >
      {children}
      <div
        ref={disc}
        aria-hidden={!refreshing}
        style={{
          ...styles.disc,
          [edge]: progressViewOffset - SIZE,
          backgroundColor: progressBackgroundColor?.toString(),
        }}
      >
        <ActivityIndicator color={tintColor} animating={refreshing} hidesWhenStopped={false} />
      </div>
    </div>
  );
}

function place(disc: HTMLElement | null, distance: number, isHeld = false): void {
  if (!disc) return;
  disc.style.transition = isHeld || isMotionReduced() ? 'none' : 'transform 200ms, opacity 200ms';
  disc.style.transform = `translateY(${distance}px)`;
  disc.style.opacity = `${Math.min(1, Math.abs(distance) / REST)}`;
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
  disc: {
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
