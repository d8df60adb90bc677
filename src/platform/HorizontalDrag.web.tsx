import type { HorizontalDragProps } from './HorizontalDrag';
import { usePointerDrag } from './usePointerDrag';

export function HorizontalDrag({ onDrag, onRelease, children }: HorizontalDragProps) {
  return (
    <div
      style={{ touchAction: 'pan-y', userSelect: 'none' }}
      {...usePointerDrag({ axis: 'x', onDrag, onRelease })}
    >
      {children}
    </div>
  );
}
