import { type MouseEvent, type PointerEvent, useRef } from 'react';
import type { HorizontalDragProps } from './HorizontalDrag';

/** The largest movement of a tap, in points. */
const TOUCH_SLOP = 10;

/** Uses pointer events, which saves loading the gesture package of phones. */
export function HorizontalDrag({ onDrag, onRelease, children }: HorizontalDragProps) {
  const start = useRef<{ x: number; y: number }>(undefined);
  /** The last movement. Undefined until the finger has moved further than a tap may. */
  const last = useRef<{ x: number; time: number; speed: number }>(undefined);

  function startDrag({ clientX, clientY }: PointerEvent) {
    start.current = { x: clientX, y: clientY };
    last.current = undefined;
  }

  function moveDrag({ clientX, clientY, timeStamp, currentTarget, pointerId }: PointerEvent) {
    if (!start.current) return;
    const distance = clientX - start.current.x;
    if (!last.current) {
      if (Math.abs(clientY - start.current.y) > TOUCH_SLOP) start.current = undefined;
      if (!start.current || Math.abs(distance) < TOUCH_SLOP) return;
      currentTarget.setPointerCapture(pointerId);
    }
    const { x, time } = last.current ?? { x: clientX, time: 0 };
    last.current = { x: clientX, time: timeStamp, speed: (1000 * (clientX - x)) / (timeStamp - time || 1) };
    onDrag(distance);
  }

  function endDrag({ timeStamp }: PointerEvent) {
    if (start.current && last.current) {
      const { x, time, speed } = last.current;
      const hasPaused = timeStamp - time > 100;
      onRelease(x - start.current.x, hasPaused ? 0 : speed);
    }
    start.current = undefined;
  }

  /** A mouse also clicks when it is released after a drag. */
  function suppressClick(event: MouseEvent) {
    if (last.current) event.stopPropagation();
    last.current = undefined;
  }

  return (
    <div
      style={{ touchAction: 'pan-y', userSelect: 'none' }}
      onPointerDown={startDrag}
      onPointerMove={moveDrag}
      onPointerUp={endDrag}
      onPointerCancel={endDrag}
      onClickCapture={suppressClick}
    >
      {children}
    </div>
  );
}
