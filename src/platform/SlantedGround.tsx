import { StyleSheet } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { type SlantedGroundProps, slantedLine } from './slantedLine';

/** Fills what it lies in with a parallelogram. */
export function SlantedGround(ground: SlantedGroundProps) {
  return (
    <Svg width="100%" height={ground.height} style={StyleSheet.absoluteFill}>
      <Line {...slantedLine(ground)} />
    </Svg>
  );
}
