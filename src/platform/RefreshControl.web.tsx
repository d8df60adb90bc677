import {
  type CSSProperties,
  type MouseEvent,
  type PointerEvent,
  type ReactNode,
  useEffect,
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
}: Props) {
  const frame = useRef<HTMLDivElement>(null);
  const disc = useRef<HTMLDivElement>(null);
  const start = useRef<Point>(undefined);
  const pulled = useRef<number>(undefined);

  // The browser keeps every movement that scrolls. At the top, one downwards scrolls nothing: that one is ours.
  useEffect(() => {
    const list = frame.current?.firstElementChild as HTMLElement | null | undefined;
    if (!list) return;
    const share = () => {
      list.style.touchAction = list.scrollTop <= 0 && enabled ? 'pan-x pan-down pinch-zoom' : '';
    };
    share();
    list.addEventListener('scroll', share, { passive: true });
    return () => list.removeEventListener('scroll', share);
  }, [enabled]);

  useEffect(() => place(disc.current, refreshing ? REST : 0), [refreshing]);

  function begin({ clientX, clientY }: Point) {
    pulled.current = undefined;
    const isAtTop = (frame.current?.firstElementChild?.scrollTop ?? 0) <= 0;
    start.current = enabled && !refreshing && isAtTop ? { clientX, clientY } : undefined;
  }

  function move({ clientX, clientY }: Point) {
    if (!start.current) return;
    const way = clientY - start.current.clientY - STRAY;
    if (pulled.current === undefined) {
      if (Math.abs(clientX - start.current.clientX) > STRAY || way < -2 * STRAY) start.current = undefined;
      if (!start.current || way < 0) return;
    }
    pulled.current = Math.max(0, Math.min(FARTHEST, way * RESISTANCE));
    place(disc.current, pulled.current, true);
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
          top: progressViewOffset - SIZE,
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
  disc.style.opacity = `${Math.min(1, distance / REST)}`;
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
