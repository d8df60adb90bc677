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

/** How far the disc comes down while it waits, and how far it has to be pulled for that, in points. */
const REST = 64;
const FARTHEST = 96;
/** How far a press may stray. */
const STRAY = 10;
/** The disc moves less than what pulls it. */
const RESISTANCE = 0.5;

/** Where a finger or a mouse is. */
interface Point {
  clientX: number;
  clientY: number;
}
const isMouse = ({ pointerType }: PointerEvent) => pointerType === 'mouse';

interface Props extends RefreshControlProps {
  /** The list: React Native's form for browsers draws it in here. */
  children?: ReactNode;
  /** The list begins at its foot. There it is pulled up. */
  inverted?: boolean | null;
}

/** A disc that comes down over the list. Browsers know nothing of the kind for a part of a page. */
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
  const frame = useRef<HTMLDivElement>(null);
  const disc = useRef<HTMLDivElement>(null);
  const start = useRef<Point>(undefined);
  const pulled = useRef<number>(undefined);

  function canPull(): boolean {
    const { scrollTop = 0, scrollHeight = 0, clientHeight = 0 } = frame.current?.firstElementChild ?? {};
    return enabled && (inverted ? scrollHeight - clientHeight - scrollTop < 1 : scrollTop <= 0);
  }

  // The browser keeps every movement that scrolls. At the top, one direction scrolls nothing: that one is ours.
  const share = useEffectEvent((list: HTMLElement) => {
    list.style.touchAction = canPull() ? `pan-x ${inverted ? 'pan-up' : 'pan-down'} pinch-zoom` : '';
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: either decides it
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

  function end() {
    if (start.current && (pulled.current ?? 0) >= REST) onRefresh?.();
    cancel();
  }

  function cancel() {
    start.current = undefined;
    // Stays down if what was asked for has begun by then.
    if (pulled.current !== undefined) place(disc.current, 0);
  }

  /** A mouse that lets go after a pull clicks as well. */
  function swallow(event: MouseEvent) {
    if (pulled.current !== undefined) event.stopPropagation();
    pulled.current = undefined;
  }

  return (
    <div
      ref={frame}
      style={styles.frame}
      // Browsers stop telling of a finger's pointer once they scroll for it, and go on telling of its touch.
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
          [inverted ? 'bottom' : 'top']: progressViewOffset - SIZE,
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
