/*
 * Draws an icon by its name: iconFactory finds the component, and the theme supplies the colour if
 * the caller gives none.
 */
import { createElement } from 'react';
import type { ColorValue, StyleProp } from 'react-native';
import { useTheme } from '@/shared/theme/ThemeProvider';
import type { DrawingStyle } from './drawnIcons';
import { iconFactory } from './iconFactory';

interface IconProps {
  /** One of `IconNames`. Unknown names, which the server may send, render nothing. */
  name: string;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<DrawingStyle>;
}

export function Icon({ name, size = 30, color, style }: IconProps) {
  const theme = useTheme();
  const drawing = iconFactory(name);
  if (!drawing) return null;
  // The caller's style comes last, so a fill in it wins over both the color prop and the theme.
  return createElement(drawing, {
    width: size,
    height: size,
    style: [{ fill: color ?? theme.iconDefault }, style],
  });
}
