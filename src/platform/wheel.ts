import type { View } from 'react-native';
import type { Point } from './panZoomGeometry';

/** Listens to the mouse wheel, and to pinches on a touchpad, over a view. Phones have neither. */
export const onWheel = (
  _view: View | null,
  _onTurn: (distance: number, at: Point) => void,
): (() => void) | undefined => undefined;
