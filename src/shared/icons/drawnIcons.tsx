import type { ComponentType } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { FilledPath } from '@/platform/FilledPath';
import { iconSets } from './drawings';

export interface DrawingStyle extends Omit<ViewStyle, 'opacity'> {
  fill?: ColorValue;
  opacity?: number;
}

export interface DrawingProps {
  width?: number;
  height?: number;
  style?: StyleProp<DrawingStyle>;
}

/** A component for each drawing, by the icon's name. */
export const drawnIcons: ReadonlyMap<string, ComponentType<DrawingProps>> = new Map(
  iconSets.flatMap(({ viewBox, paths }) =>
    Object.entries(paths).map(([name, path]) => [
      name,
      (props) => <Drawing {...props} viewBox={viewBox} path={path} />,
    ]),
  ),
);

function Drawing({ style, ...drawing }: DrawingProps & { viewBox: string; path: string }) {
  // On phones an opacity left in the style would be applied twice: to the view, and to the group inside it.
  const { fill, opacity, ...layout } = StyleSheet.flatten(style) ?? {};
  return <FilledPath {...drawing} fill={fill} opacity={opacity} style={layout} />;
}
