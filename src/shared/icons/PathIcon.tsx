import type { ColorValue } from 'react-native';
import { FilledPath } from '@/platform/FilledPath';

interface PathIconProps {
  /** The outline on a grid of 24 by 24, from Material Design Icons 7.4.47 (Apache License 2.0). */
  path: string;
  /** Including the margin. */
  size: number;
  /** The margin on each side, in units of the grid. */
  margin?: number;
  color: ColorValue;
}

/** An icon that is not among `IconNames`. */
export const PathIcon = ({ path, size, margin = 0, color }: PathIconProps) => (
  <FilledPath
    viewBox={`${-margin} ${-margin} ${24 + 2 * margin} ${24 + 2 * margin}`}
    path={path}
    fill={color}
    width={size}
    height={size}
  />
);
