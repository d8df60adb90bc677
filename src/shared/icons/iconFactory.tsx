import type { ComponentType } from 'react';
import { IconNames } from '@/model/drawings';
import { type DrawingProps, drawnIcons } from './drawnIcons';
import { HeaderImage } from './HeaderImage';

/**
 * The component for an icon's name; undefined for unknown names. The server sends names too, and may know more of them
 * than this version of the application.
 */
export function iconFactory(name: string): ComponentType<DrawingProps> | undefined {
  return name === IconNames.WordMark ? HeaderImage : drawnIcons.get(name);
}
