import type { Spot } from './grid';

export const distance = ([ax, ay]: Spot, [bx, by]: Spot): number => Math.hypot(bx - ax, by - ay);

/** The direction from `a` to `b`, in radians counterclockwise from east. */
export const direction = ([ax, ay]: Spot, [bx, by]: Spot): number => Math.atan2(by - ay, bx - ax);

/** The spot on a straight line from `a` to `b` that is nearest to another one. */
export function nearestOnLine([x, y]: Spot, [ax, ay]: Spot, [bx, by]: Spot): Spot {
  const length = (bx - ax) ** 2 + (by - ay) ** 2;
  const along = length === 0 ? 0 : ((x - ax) * (bx - ax) + (y - ay) * (by - ay)) / length;
  const share = Math.max(0, Math.min(1, along));
  return [ax + share * (bx - ax), ay + share * (by - ay)];
}

/** Whether the closed outline contains the spot, by counting how often it crosses a line to the east. */
export function isInside([x, y]: Spot, outline: readonly Spot[]): boolean {
  let inside = false;
  let a = outline.at(-1);
  for (const b of outline) {
    if (a && a[1] > y !== b[1] > y && x < ((a[0] - b[0]) * (y - b[1])) / (a[1] - b[1]) + b[0])
      inside = !inside;
    a = b;
  }
  return inside;
}
