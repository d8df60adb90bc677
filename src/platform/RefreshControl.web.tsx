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
  const start = useRef<{ x: number; y: number }>(undefined);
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

  function begin({ clientX, clientY, isPrimary, button }: PointerEvent) {
    pulled.current = undefined;
    const isAtTop = (frame.current?.firstElementChild?.scrollTop ?? 0) <= 0;
    start.current =
      enabled && !refreshing && isPrimary && button === 0 && isAtTop ? { x: clientX, y: clientY } : undefined;
  }

  function move({ clientX, clientY, currentTarget, pointerId }: PointerEvent) {
    if (!start.current) return;
    const way = clientY - start.current.y - STRAY;
    if (pulled.current === undefined) {
      if (Math.abs(clientX - start.current.x) > STRAY || way < -2 * STRAY) start.current = undefined;
      if (!start.current || way < 0) return;
      currentTarget.setPointerCapture(pointerId);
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
      onPointerDown={begin}
      onPointerMove={move}
      onPointerUp={end}
      onPointerCancel={cancel}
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
