import type { View } from 'react-native';
import type { Point } from './panZoomGeometry';

/** Listens to a mouse's wheel, and to two fingers on a touchpad, over a view. Phones have neither. */
export const onWheel = (
  _view: View | null,
  _onTurn: (distance: number, at: Point) => void,
): (() => void) | undefined => undefined;
