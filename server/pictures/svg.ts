export type Point = readonly [x: number, y: number];

/** A picture in the making: shapes from back to front, and the gradients that they are filled with. */
export class Canvas {
  private readonly shapes: string[] = [];
  private readonly definitions: string[] = [];

  constructor(
    readonly width: number,
    readonly height: number,
  ) {}

  add(...shapes: readonly string[]): void {
    this.shapes.push(...shapes);
  }

  /** A fill that changes from the top of the shape to its foot. Each stop is a colour and, if not full, its opacity. */
  fade(...stops: readonly Stop[]): string {
    return this.define('linearGradient', 'x2="0" y2="1"', stops);
  }

  /** A fill that changes from the middle of the shape to its edge. */
  glow(...stops: readonly Stop[]): string {
    return this.define('radialGradient', '', stops);
  }

  /** What `draw` adds is seen inside the outline only. */
  clip(outline: string, draw: () => void): void {
    const id = `c${this.definitions.length}`;
    this.definitions.push(`<clipPath id="${id}"><path d="${outline}"/></clipPath>`);
    this.shapes.push(`<g clip-path="url(#${id})">`);
    draw();
    this.shapes.push('</g>');
  }

  toSvg(width: number, height: number): string {
    return (
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
      `viewBox="0 0 ${n(this.width)} ${n(this.height)}" preserveAspectRatio="xMidYMid slice">` +
      `<defs>${this.definitions.join('')}</defs>${this.shapes.join('')}</svg>`
    );
  }

  private define(element: string, direction: string, stops: readonly Stop[]): string {
    const id = `g${this.definitions.length}`;
    const last = stops.length - 1;
    const inside = stops.map((stop, index) => {
      const [colour, opacity = 1] = typeof stop === 'string' ? [stop] : stop;
      const seen = opacity === 1 ? '' : ` stop-opacity="${opacity}"`;
      return `<stop offset="${n(index / last, 2)}" stop-color="${colour}"${seen}/>`;
    });
    this.definitions.push(`<${element} id="${id}" ${direction}>${inside.join('')}</${element}>`);
    return `url(#${id})`;
  }
}

type Stop = string | readonly [colour: string, opacity: number];

/** A number as short as a picture needs it. */
export function n(value: number, digits = 1): string {
  const factor = 10 ** digits;
  return String(Math.round(value * factor) / factor).replace(/^(-?)0\./, '$1.');
}

/** Text of a picture, with its numbers made short. */
export const svg = (texts: TemplateStringsArray, ...values: readonly (number | string)[]): string =>
  texts.reduce((all, text, index) => {
    const value = values[index - 1] ?? '';
    return all + (typeof value === 'number' ? n(value) : value) + text;
  });

export const shape = (outline: string, fill: string, more = ''): string =>
  `<path d="${outline}" fill="${fill}"${more && ` ${more}`}/>`;

export const line = (course: string, colour: string, width: number, more = ''): string =>
  `<path d="${course}" fill="none" stroke="${colour}" stroke-width="${n(width)}"${more && ` ${more}`}/>`;

export const circle = (x: number, y: number, radius: number, fill: string, more = ''): string =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(radius)}" fill="${fill}"${more && ` ${more}`}/>`;

export const ring = (
  x: number,
  y: number,
  radius: number,
  colour: string,
  width: number,
  more = '',
): string =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(radius)}" fill="none" stroke="${colour}" stroke-width="${n(width)}"${more && ` ${more}`}/>`;

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = ''): string =>
  `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="${fill}"${more && ` ${more}`}/>`;

export const rect = (x: number, y: number, width: number, height: number, fill: string, more = ''): string =>
  `<rect x="${n(x)}" y="${n(y)}" width="${n(width)}" height="${n(height)}" fill="${fill}"${more && ` ${more}`}/>`;

export const group = (attributes: string, ...shapes: readonly string[]): string =>
  `<g ${attributes}>${shapes.join('')}</g>`;

/** Straight lines from point to point. */
export const through = (points: readonly Point[]): string =>
  points.map(([x, y], index) => `${index === 0 ? 'M' : 'L'}${n(x)} ${n(y)}`).join('');

/** A soft line through the middle between each two points, for wide things. */
export function softly(points: readonly Point[]): string {
  const [first, ...rest] = points;
  const last = points.at(-1);
  if (!first || !last) return '';
  const bends = rest.slice(0, -1).map(([x, y], index) => {
    const [nextX, nextY] = rest[index + 1] ?? last;
    return `Q${n(x, 0)} ${n(y, 0)} ${n((x + nextX) / 2, 0)} ${n((y + nextY) / 2, 0)}`;
  });
  return `M${n(first[0])} ${n(first[1])}${bends.join('')}L${n(last[0])} ${n(last[1])}`;
}
