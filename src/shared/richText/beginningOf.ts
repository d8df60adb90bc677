/** The first letters of a text, so many at most. A mention that would be cut in two is left out. */
export function beginningOf(text: string, length: number): string {
  if (text.length <= length) return text;
  const beginning = text.slice(0, length);
  const token = beginning.lastIndexOf('<@');
  return token > beginning.lastIndexOf('>') ? beginning.slice(0, token) : beginning;
}
