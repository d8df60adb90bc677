/** How long a text that goes away by itself stays to be read, in milliseconds. */
export const readingTime = (text: string): number => Math.max(2400, text.split(' ').length * 400);
