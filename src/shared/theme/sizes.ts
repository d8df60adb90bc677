/** The unit that every margin, padding and offset is a multiple of: 8 points. */
export const spacing = (units = 1) => units * 8;

/** The height of the tab bar without the safe area below it. */
export const TABBAR_HEIGHT = 60;

/** How much the texts of a bar at the screen's top or foot may grow: it stays as high as it is. */
export const BAR_TEXT_LIMIT = 1.25;
/** The same for titles and buttons: they are large already, and their words have to fit beside each other. */
export const LARGE_TEXT_LIMIT = 1.5;
