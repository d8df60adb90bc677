/**
 * Builds SVG text from plain strings: helpers turn coordinates and colours into elements, and a
 * canvas collects them in painting order. Gradients and clip outlines are kept apart as
 * definitions, referred to by id, and joined with the shapes when the picture is written out.
 * Helpers that take coordinates round them, which keeps the markup short. A point is a read-only
 * pair, x first, with y growing downwards.
 */
export type Point = readonly [x: number, y: number];

/** An SVG picture under construction: shapes from back to front, and their gradients. */
export class Canvas {
  private readonly shapes: string[] = [];
  /**
   * Its length numbers the next id, so entries may only be appended, one for each id: after g0 and
   * g1, a clip becomes c2.
   */
  private readonly definitions: string[] = [];

  constructor(
    readonly width: number,
    readonly height: number,
  ) {}

  add(...shapes: readonly string[]): void {
    this.shapes.push(...shapes);
  }

  /** A vertical gradient. Each stop is a colour, and its opacity if it is not opaque. */
  fade(...stops: readonly Stop[]): string {
    return this.define('linearGradient', 'x2="0" y2="1"', stops);
  }

  /** A radial gradient. */
  glow(...stops: readonly Stop[]): string {
    return this.define('radialGradient', '', stops);
  }

  /** Clips what `draw` adds to the outline. */
  clip(outline: string, draw: () => void): void {
    // The outline is registered before `draw` runs, so definitions made inside get later numbers.
    // `draw` must add its shapes before it returns, or they land behind the closing tag and are
    // not clipped.
    const id = `c${this.definitions.length}`;
    this.definitions.push(`<clipPath id="${id}"><path d="${outline}"/></clipPath>`);
    this.shapes.push(`<g clip-path="url(#${id})">`);
    draw();
    this.shapes.push('</g>');
  }

  /**
   * Width and height are the size shown, while the viewBox keeps the drawing's own units. Slice
   * fills that size and crops the excess: a 1000 by 600 canvas shown at 600 by 600 loses 200 on
   * either side.
   */
  toSvg(width: number, height: number): string {
    return (
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
      `viewBox="0 0 ${n(this.width)} ${n(this.height)}" preserveAspectRatio="xMidYMid slice">` +
      `<defs>${this.definitions.join('')}</defs>${this.shapes.join('')}</svg>`
    );
  }

  private define(element: string, direction: string, stops: readonly Stop[]): string {
    const id = `g${this.definitions.length}`;
    // Stops are spread evenly, three of them at 0, .5 and 1. At least two are needed, as a single
    // one would divide zero by zero.
    const last = stops.length - 1;
    const inside = stops.map((stop, index) => {
      const [colour, opacity = 1] = typeof stop === 'string' ? [stop] : stop;
      const opacityAttribute = opacity === 1 ? '' : ` stop-opacity="${opacity}"`;
      return `<stop offset="${n(index / last, 2)}" stop-color="${colour}"${opacityAttribute}/>`;
    });
    this.definitions.push(`<${element} id="${id}" ${direction}>${inside.join('')}</${element}>`);
    return `url(#${id})`;
  }
}

type Stop = string | readonly [colour: string, opacity: number];

/** Formats a number with few digits. */
export function n(value: number, digits = 1): string {
  // With one digit, 0.25 becomes .3 and -0.5 becomes -.5. The pattern is tied to the start, so
  // 10.5 keeps its zero.
  const factor = 10 ** digits;
  return String(Math.round(value * factor) / factor).replace(/^(-?)0\./, '$1.');
}

/** A template tag for SVG that shortens its numbers. */
export const svg = (texts: TemplateStringsArray, ...values: readonly (number | string)[]): string =>
  texts.reduce((all, text, index) => {
    // Without a starting value, reduce begins with the first text and index 1, so the value in
    // front of a text is at index - 1. Strings pass unchanged, which lets finished path pieces be
    // inserted.
    const value = values[index - 1] ?? '';
    return all + (typeof value === 'number' ? n(value) : value) + text;
  });

export const shape = (outline: string, fill: string, attributes = ''): string =>
  `<path d="${outline}" fill="${fill}"${attributes && ` ${attributes}`}/>`;

export const line = (course: string, colour: string, width: number, attributes = ''): string =>
  `<path d="${course}" fill="none" stroke="${colour}" stroke-width="${n(width)}"${attributes && ` ${attributes}`}/>`;

export const circle = (x: number, y: number, radius: number, fill: string, attributes = ''): string =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(radius)}" fill="${fill}"${attributes && ` ${attributes}`}/>`;

export const ring = (
  x: number,
  y: number,
  radius: number,
  colour: string,
  width: number,
  attributes = '',
): string =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(radius)}" fill="none" stroke="${colour}" stroke-width="${n(width)}"${attributes && ` ${attributes}`}/>`;

export const ellipse = (
  x: number,
  y: number,
  rx: number,
  ry: number,
  fill: string,
  attributes = '',
): string =>
  `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="${fill}"${attributes && ` ${attributes}`}/>`;

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  attributes = '',
): string =>
  `<rect x="${n(x)}" y="${n(y)}" width="${n(width)}" height="${n(height)}" fill="${fill}"${attributes && ` ${attributes}`}/>`;

export const group = (attributes: string, ...shapes: readonly string[]): string =>
  `<g ${attributes}>${shapes.join('')}</g>`;

/** A path of straight lines. */
export const polyline = (points: readonly Point[]): string =>
  points.map(([x, y], index) => `${index === 0 ? 'M' : 'L'}${n(x)} ${n(y)}`).join('');

/** A smooth curve through the midpoints of the segments. */
export function smoothCurve(points: readonly Point[]): string {
  const [first, ...rest] = points;
  const last = points.at(-1);
  if (!first || !last) return '';
  // Inner points become control points, and each bend ends halfway to the next point, where the
  // following one takes over in the same direction. The points 0,0 10,20 and 30,0 give M0 0Q10 20
  // 20 10L30 0. Two points give a straight line, and none an empty string.
  const bends = rest.slice(0, -1).map(([x, y], index) => {
    const [nextX, nextY] = rest[index + 1] ?? last;
    return `Q${n(x, 0)} ${n(y, 0)} ${n((x + nextX) / 2, 0)} ${n((y + nextY) / 2, 0)}`;
  });
  return `M${n(first[0])} ${n(first[1])}${bends.join('')}L${n(last[0])} ${n(last[1])}`;
}
