export interface Point {
  readonly x: number;
  readonly y: number;
}

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** Where the content is: how much it is enlarged, and how far its middle lies from that of the visible area, in points. */
export interface Place extends Point {
  readonly scale: number;
}

export interface PanZoomLimits {
  /** Of what is shown, at scale 1. */
  readonly content: Size;
  /** Of the area that the content fills where it can. It may show around it: what surrounds it decides. */
  readonly visible: Size;
  /** 1 unless it is given, and 4 for the other. */
  readonly minScale?: number;
  readonly maxScale?: number;
}

/** The nearest place in which the content leaves no gap that it could fill. */
export function limitPlace(
  place: Place,
  { content, visible, minScale = 1, maxScale = 4 }: PanZoomLimits,
): Place {
  const scale = limit(place.scale, minScale, maxScale);
  const slack = (side: keyof Size) => Math.max(0, (content[side] * scale - visible[side]) / 2);
  return {
    scale,
    x: limit(place.x, -slack('width'), slack('width')),
    y: limit(place.y, -slack('height'), slack('height')),
  };
}

/** Another scale, with what is at a point staying there. The point is given from the middle of the visible area. */
export function zoomTo({ scale, x, y }: Place, next: number, at: Point): Place {
  const factor = next / scale;
  return { scale: next, x: at.x - (at.x - x) * factor, y: at.y - (at.y - y) * factor };
}

const limit = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));
