import { StyleSheet } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { type SlantedBackgroundProps, slantedLine } from './slantedLine';

/** Fills its parent with a parallelogram. */
export function SlantedBackground(ground: SlantedBackgroundProps) {
  return (
    <Svg width="100%" height={ground.height} style={StyleSheet.absoluteFill}>
      <Line {...slantedLine(ground)} />
    </Svg>
  );
}
