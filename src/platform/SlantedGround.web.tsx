import type { CSSProperties } from 'react';
import type { SlantedGroundProps } from './SlantedGround';

/** The same line as on phones, without the package that those need to draw it. */
export function SlantedGround({ color, height, slant }: SlantedGroundProps) {
  return (
    <svg width="100%" height={height} style={ground} aria-hidden="true">
      <line
        x1={slant}
        x2="100%"
        y1={height / 2}
        y2={height / 2}
        stroke={color}
        strokeWidth={height}
        transform={`matrix(1 0 ${-slant / height} 1 0 0)`}
      />
    </svg>
  );
}

const ground: CSSProperties = { position: 'absolute', inset: 0 };
