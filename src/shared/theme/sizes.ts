/** The spacing unit is 8 points: most margins, paddings and offsets are multiples of it. */
export const spacing = (units = 1) => units * 8;

/** The height of the tab bar without the safe area below it. */
export const TABBAR_HEIGHT = 60;
/** How far the rider's picture stands out above the tab bar. Lists on the tabs end above it. */
export const TAB_PICTURE_OVERHANG = 15;

/** The maximum font scale in the bars at the top and the bottom of the screen, whose height is fixed. */
export const BAR_TEXT_LIMIT = 1.25;
/** The maximum font scale of titles and buttons, which are large already and have to fit side by side. */
export const LARGE_TEXT_LIMIT = 1.5;
