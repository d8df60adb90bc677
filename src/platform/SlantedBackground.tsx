import { StyleSheet } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { type SlantedBackgroundProps, slantedLine } from './slantedLine';

/** Fills its parent with a parallelogram. */
export function SlantedBackground(ground: SlantedBackgroundProps) {
  return (
    // Without a width of its own: a percentage would leave out the parent's padding.
    <Svg style={StyleSheet.absoluteFill}>
      <Line {...slantedLine(ground)} />
    </Svg>
  );
}
