import { clamp } from '@/platform/clamp';

export type Placement = 'top' | 'bottom' | 'left';

interface Size {
  readonly width: number;
  readonly height: number;
}

export interface Box extends Size {
  readonly x: number;
  readonly y: number;
}

/** The minimum distance to the left and right edge of the screen, unless the hint has its own. */
export const SIDE_MARGIN = 32;
/** The minimum distance to the top and bottom edge of the screen. */
const VERTICAL_MARGIN = 16;
/** The distance between the bubble and its anchor. */
const GAP = 8;
/** The minimum distance from the middle of the arrow to the bubble's corners. */
const ARROW_MARGIN = 16;

export function getMaxWidth(anchor: Box, screen: Size, placement: Placement, margin: number): number {
  const rightEdge = placement === 'left' ? anchor.x - GAP : screen.width - margin;
  return Math.min(240, rightEdge - margin);
}

/** The position of the bubble, and of its arrow within it. */
export function placeBubble(anchor: Box, bubble: Size, screen: Size, placement: Placement, margin: number) {
  const middle = { x: anchor.x + anchor.width / 2, y: anchor.y + anchor.height / 2 };
  const ideal = {
    top: { left: middle.x - bubble.width / 2, top: anchor.y - GAP - bubble.height },
    bottom: { left: middle.x - bubble.width / 2, top: anchor.y + anchor.height + GAP },
    left: { left: anchor.x - GAP - bubble.width, top: middle.y - bubble.height / 2 },
  }[placement];
  const left = clamp(ideal.left, margin, screen.width - margin - bubble.width);
  const top = clamp(ideal.top, VERTICAL_MARGIN, screen.height - VERTICAL_MARGIN - bubble.height);

  const arrow = {
    top: { left: clamp(middle.x - left, ARROW_MARGIN, bubble.width - ARROW_MARGIN), top: bubble.height },
    bottom: { left: clamp(middle.x - left, ARROW_MARGIN, bubble.width - ARROW_MARGIN), top: 0 },
    left: { left: bubble.width, top: clamp(middle.y - top, ARROW_MARGIN, bubble.height - ARROW_MARGIN) },
  }[placement];
  return { left, top, arrow };
}
