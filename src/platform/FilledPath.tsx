import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

export interface FilledPathProps {
  /** The part of the drawing's plane that is shown. */
  viewBox: string;
  /** The outline, as SVG writes it. */
  path: string;
  fill?: ColorValue;
  opacity?: number;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
}

/** A shape of one colour. */
export function FilledPath({ path, fill, ...svg }: FilledPathProps) {
  return (
    <Svg {...svg}>
      <Path d={path} fill={fill} />
    </Svg>
  );
}
