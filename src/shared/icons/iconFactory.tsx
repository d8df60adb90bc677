import type { ComponentType } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { type NumberProp, Path } from 'react-native-svg';
import { sheets } from './drawings';

export interface DrawingStyle extends Omit<ViewStyle, 'opacity'> {
  fill?: ColorValue;
  opacity?: number;
}

export interface DrawingProps {
  width?: NumberProp;
  height?: NumberProp;
  style?: StyleProp<DrawingStyle>;
}

const components = new Map<string, ComponentType<DrawingProps>>(
  sheets.flatMap(({ viewBox, paths }) =>
    Object.entries(paths).map(([name, path]) => [
      name,
      (props) => <Drawing {...props} viewBox={viewBox} path={path} />,
    ]),
  ),
);

/**
 * The component that draws the icon of that name. Names also come from the server, which may know more of them than
 * this version of the application.
 */
export function iconFactory(name: string): ComponentType<DrawingProps> | undefined {
  return components.get(name);
}

function Drawing({ viewBox, path, width, height, style }: DrawingProps & { viewBox: string; path: string }) {
  // On phones an opacity left in the style would count twice: for the view, and for the group inside it.
  const { fill, opacity, ...layout } = StyleSheet.flatten(style) ?? {};
  return (
    <Svg width={width} height={height} viewBox={viewBox} opacity={opacity} style={layout}>
      <Path d={path} fill={fill} />
    </Svg>
  );
}
