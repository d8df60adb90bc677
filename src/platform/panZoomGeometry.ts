import { clamp } from './clamp';

export interface Point {
  readonly x: number;
  readonly y: number;
}

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** The content's scale, and the offset of its centre from the centre of the visible area, in points. */
export interface Transform extends Point {
  readonly scale: number;
}

/** At first the content has this scale. */
export const MIN_SCALE = 1;
export const MAX_SCALE = 4;

export interface PanZoomLimits {
  /** The content's size at scale 1. */
  readonly content: Size;
  /**
   * The area that the content fills if it is large enough. What lies outside is hidden only if the parent
   * clips it.
   */
  readonly visible: Size;
}

/** The nearest position within the limits: the content covers the visible area as far as it can. */
export function limitTransform(transform: Transform, { content, visible }: PanZoomLimits): Transform {
  const scale = clamp(transform.scale, MIN_SCALE, MAX_SCALE);
  const slack = (side: keyof Size) => Math.max(0, (content[side] * scale - visible[side]) / 2);
  return {
    scale,
    x: clamp(transform.x, -slack('width'), slack('width')),
    y: clamp(transform.y, -slack('height'), slack('height')),
  };
}

/**
 * Changes the scale while the point `at` stays in place. `at` is relative to the centre of the visible area.
 */
export function zoomTo({ scale, x, y }: Transform, next: number, at: Point): Transform {
  const factor = next / scale;
  return { scale: next, x: at.x - (at.x - x) * factor, y: at.y - (at.y - y) * factor };
}
