export interface SlantedBackgroundProps {
  color: string;
  height: number;
  /** How much further to the right the top lies than the foot. */
  slant: number;
}

/**
 * A parallelogram as one thick line: as long as the ground is wide less the slant, and leaned to the left below its
 * upper edge. So it fits any width without being measured, and has no seams.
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
