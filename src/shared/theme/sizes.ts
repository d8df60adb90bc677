/** The unit that every margin, padding and offset is a multiple of: 8 points. */
export const spacing = (units = 1) => units * 8;

/** The height of the tab bar without the safe area below it. */
export const TABBAR_HEIGHT = 60;
