import { type MouseEvent, type PointerEvent, useRef } from 'react';

interface PointerDragOptions {
  axis: 'x' | 'y';
  /** Asked when the finger has moved further than a tap may. */
  canStart?: (distance: number) => boolean;
  /** The finger's distance from its start in points, negative to the left and upwards. */
  onDrag: (distance: number) => void;
  /** Called when the finger lifts, with its speed in points per second. */
  onRelease: (distance: number, speed: number) => void;
}

/** The largest movement of a tap, in points. */
const TOUCH_SLOP = 10;

/**
 * Follows drags along one axis in browsers. Returns the element's handlers. Pointer events save loading the gesture
 * package of phones.
 */
export function usePointerDrag({ axis, canStart, onDrag, onRelease }: PointerDragOptions) {
  const start = useRef<{ along: number; across: number }>(undefined);
  /** The last movement. Undefined until the finger has moved further than a tap may. */
  const last = useRef<{ along: number; time: number; speed: number }>(undefined);

  const readPosition = ({ clientX, clientY }: PointerEvent) =>
    axis === 'x' ? { along: clientX, across: clientY } : { along: clientY, across: clientX };

  function endDrag({ isPrimary, timeStamp }: PointerEvent) {
    if (!isPrimary) return;
    if (start.current && last.current) {
      const { along, time, speed } = last.current;
      const hasPaused = timeStamp - time > 100;
      onRelease(along - start.current.along, hasPaused ? 0 : speed);
    }
    start.current = undefined;
  }

  return {
    onPointerDown(event: PointerEvent) {
      // A second finger changes nothing: what the first one drags would stop half-way.
      if (!event.isPrimary) return;
      start.current = readPosition(event);
      last.current = undefined;
    },
    onPointerMove(event: PointerEvent) {
      if (!event.isPrimary || !start.current) return;
      const { along, across } = readPosition(event);
      const distance = along - start.current.along;
      if (!last.current) {
        const isAcross = Math.abs(across - start.current.across) > TOUCH_SLOP;
        const isDrag = Math.abs(distance) >= TOUCH_SLOP;
        if (isAcross || (isDrag && canStart?.(distance) === false)) start.current = undefined;
        if (!start.current || !isDrag) return;
        event.currentTarget.setPointerCapture(event.pointerId);
      }
      const previous = last.current ?? { along, time: 0 };
      const speed = (1000 * (along - previous.along)) / (event.timeStamp - previous.time || 1);
      last.current = { along, time: event.timeStamp, speed };
      onDrag(distance);
    },
    onPointerUp: endDrag,
    onPointerCancel: endDrag,
    /** A mouse also clicks when it is released after a drag. */
    onClickCapture(event: MouseEvent) {
      if (last.current) event.stopPropagation();
      last.current = undefined;
    },
  };
}
