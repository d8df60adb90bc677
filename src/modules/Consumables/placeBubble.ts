export type Placement = 'top' | 'bottom' | 'left';

interface Size {
  readonly width: number;
  readonly height: number;
}

export interface Box extends Size {
  readonly x: number;
  readonly y: number;
}

/**
 * The least distance to the left and right edge of the screen, by placement. Bubbles above their anchor keep more, as
 * they may be at the bottom, where buttons float in the corners.
 */
const SIDE = { top: 80, bottom: 32, left: 32 };
/** The least distance to the top and bottom edge of the screen. */
const END = 16;
/** The distance between the bubble and its anchor. */
const GAP = 10;
/** The least distance from the middle of the arrow to the bubble's corners. */
const CORNER = 16;
/** How far a slanted arrow starts inside the bubble's corner, which hides its base. */
const IN_CORNER = 10;

/** The greatest width of a bubble. */
export const widthFor = (anchor: Box, screen: Size, placement: Placement) =>
  Math.min(240, (placement === 'left' ? anchor.x - GAP : screen.width - SIDE[placement]) - SIDE[placement]);

/**
 * The position of the bubble, and of its arrow within it. The arrow slants when the anchor is beyond the bubble's
 * corner.
 */
export function placeBubble(anchor: Box, bubble: Size, screen: Size, placement: Placement) {
  const middle = { x: anchor.x + anchor.width / 2, y: anchor.y + anchor.height / 2 };
  const wanted = {
    top: { left: middle.x - bubble.width / 2, top: anchor.y - GAP - bubble.height },
    bottom: { left: middle.x - bubble.width / 2, top: anchor.y + anchor.height + GAP },
    left: { left: anchor.x - GAP - bubble.width, top: middle.y - bubble.height / 2 },
  }[placement];
  const side = SIDE[placement];
  const left = between(side, wanted.left, screen.width - side - bubble.width);
  const top = between(END, wanted.top, screen.height - END - bubble.height);

  const slants = placement === 'top' && middle.x > left + bubble.width;
  if (slants)
    return { left, top, arrow: { left: bubble.width - IN_CORNER, top: bubble.height - IN_CORNER, slants } };

  const arrow = {
    top: { left: between(CORNER, middle.x - left, bubble.width - CORNER), top: bubble.height },
    bottom: { left: between(CORNER, middle.x - left, bubble.width - CORNER), top: 0 },
    left: { left: bubble.width, top: between(CORNER, middle.y - top, bubble.height - CORNER) },
  }[placement];
  return { left, top, arrow: { ...arrow, slants } };
}

const between = (least: number, value: number, most: number) => Math.max(least, Math.min(value, most));
