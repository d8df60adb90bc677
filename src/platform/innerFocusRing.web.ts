import type * as Phones from './innerFocusRing';

export const innerFocusRing: typeof Phones.innerFocusRing = {
  button: { outlineOffset: -3 },
  content: { zIndex: -1 },
};
