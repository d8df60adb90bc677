import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { type SlantedBackgroundProps, slantedLine } from './slantedLine';

/** Fills its parent with a parallelogram. */
export function SlantedBackground(background: SlantedBackgroundProps) {
  // `react-native-svg` resolves "100%" only once: a button with another title would keep its first shape.
  const [width, setWidth] = useState<number | string>('100%');
  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Svg style={StyleSheet.absoluteFill}>
        <Line {...slantedLine(background)} x2={width} />
      </Svg>
    </View>
  );
}
