/*
 * Turns the overlay text of a static map request into pins and paths for the drawing code. One
 * expression splits the text, and the kind of each overlay decides how its content is read.
 */
import { decodePolyline } from '../../src/model/polyline';
import type { Point } from '../world/geometry';

export interface Pin {
  readonly point: Point;
  readonly colour: string;
  readonly isLarge: boolean;
  /** The name of the icon on the pin, such as "embassy". */
  readonly symbol?: string;
}

export interface Path {
  readonly points: readonly Point[];
  readonly colour: string;
  readonly width: number;
}

/**
 * "pin-s-embassy+B22524(14.57,43.2)" gives "pin", "s-embassy", "B22524" and "14.57,43.2". Anything
 * between the colour and the bracket is skipped.
 */
const OVERLAY = /(pin|path)-?([^,+(]*)(?:\+([0-9a-f]{6}))?[^,(]*\(([^)]*)\)/gi;

/** Parses the overlays of a static map, written as in "pin-s-embassy+B22524(14.56,43.19),path+e6b839(…)". */
export function readOverlays(text: string): { pins: Pin[]; paths: Path[] } {
  const pins: Pin[] = [];
  const paths: Path[] = [];
  for (const [, kind, form = '', digits = '555555', content = ''] of text.matchAll(OVERLAY)) {
    const colour = `#${digits}`;
    if (kind === 'path') {
      // "path-5" has a width of 5. A missing width parses as NaN and becomes 3.
      paths.push({ points: decodePolyline(content), colour, width: Number.parseFloat(form) || 3 });
      continue;
    }
    const [longitude = Number.NaN, latitude = Number.NaN] = content.split(',').map(Number);
    // "s-embassy" gives the size "s" and the symbol "embassy"; "s" alone leaves the symbol empty.
    const [size, ...symbol] = form.split('-');
    if (Number.isNaN(longitude + latitude)) continue;
    pins.push({ point: { latitude, longitude }, colour, isLarge: size === 'l', symbol: symbol.join('-') });
  }
  return { pins, paths };
}
