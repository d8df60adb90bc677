/**
 * Props for lists that scroll sideways. A tap on an iPhone's status bar scrolls the page to its top, but only if no
 * other list on the screen wants to be scrolled to its own.
 */
export const horizontalScroll = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  scrollsToTop: false,
} as const;
