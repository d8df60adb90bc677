import type * as Clipping from './clipping';

/** Leaves room for the focus rings of buttons at the view's edges. */
const style: object = { overflow: 'clip', overflowClipMargin: '4px' };
export const clipped: typeof Clipping.clipped = style;
