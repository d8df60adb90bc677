/** How long a message is shown before it disappears, in milliseconds. */
export const readingTime = (text: string): number => Math.max(2400, text.split(' ').length * 400);
