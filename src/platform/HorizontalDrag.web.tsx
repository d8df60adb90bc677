import { type MouseEvent, type PointerEvent, useRef } from 'react';
import type { HorizontalDragProps } from './HorizontalDrag';

/** The largest movement of a press, in points. */
const STRAY = 10;

/** Uses pointer events, which saves loading the gesture package of phones. */
export function HorizontalDrag({ onDrag, onRelease, children }: HorizontalDragProps) {
  const start = useRef<{ x: number; y: number }>(undefined);
  const last = useRef<{ x: number; time: number; speed: number }>(undefined);

  function begin({ clientX, clientY }: PointerEvent) {
    start.current = { x: clientX, y: clientY };
    last.current = undefined;
  }

  function move({ clientX, clientY, timeStamp, currentTarget, pointerId }: PointerEvent) {
    if (!start.current) return;
    const distance = clientX - start.current.x;
    if (!last.current) {
      if (Math.abs(clientY - start.current.y) > STRAY) start.current = undefined;
      if (!start.current || Math.abs(distance) < STRAY) return;
      currentTarget.setPointerCapture(pointerId);
    }
    const { x, time } = last.current ?? { x: clientX, time: 0 };
    last.current = { x: clientX, time: timeStamp, speed: (1000 * (clientX - x)) / (timeStamp - time || 1) };
    onDrag(distance);
  }

  function end({ timeStamp }: PointerEvent) {
    if (start.current && last.current) {
      const { x, time, speed } = last.current;
      const rested = timeStamp - time > 100;
      onRelease(x - start.current.x, rested ? 0 : speed);
    }
    start.current = undefined;
  }

  /** A mouse also clicks when it is released after a drag. */
  function swallow(event: MouseEvent) {
    if (last.current) event.stopPropagation();
    last.current = undefined;
  }

  return (
    <div
      style={{ touchAction: 'pan-y', userSelect: 'none' }}
      onPointerDown={begin}
      onPointerMove={move}
      onPointerUp={end}
      onPointerCancel={end}
      onClickCapture={swallow}
    >
      {children}
    </div>
  );
}
