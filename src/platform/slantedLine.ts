export interface SlantedBackgroundProps {
  color: string;
  height: number;
  /** How much further right the top edge lies than the bottom edge, in points. */
  slant: number;
}

/**
 * Draws a parallelogram as one thick, skewed line. A line can end at "100%", so the shape fits any width
 * without being measured, and has no seams.
 */
export function slantedLine({ color, height, slant }: SlantedBackgroundProps) {
  return {
    x1: slant,
    x2: '100%',
    y1: height / 2,
    y2: height / 2,
    stroke: color,
    strokeWidth: height,
    transform: `matrix(1 0 ${-slant / height} 1 0 0)`,
  };
}
