import type { ComponentType } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { FilledPath } from '@/platform/FilledPath';
import { sheets } from './drawings';

export interface DrawingStyle extends Omit<ViewStyle, 'opacity'> {
  fill?: ColorValue;
  opacity?: number;
}

export interface DrawingProps {
  width?: number;
  height?: number;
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

function Drawing({ style, ...drawing }: DrawingProps & { viewBox: string; path: string }) {
  // On phones an opacity left in the style would count twice: for the view, and for the group inside it.
  const { fill, opacity, ...layout } = StyleSheet.flatten(style) ?? {};
  return <FilledPath {...drawing} fill={fill} opacity={opacity} style={layout} />;
}
