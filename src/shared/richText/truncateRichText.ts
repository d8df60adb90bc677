/** Cuts a text to a maximum length. A mention that would be split is left out. */
export function truncateRichText(text: string, length: number): string {
  if (text.length <= length) return text;
  const beginning = text.slice(0, length);
  const token = beginning.lastIndexOf('<@');
  return token > beginning.lastIndexOf('>') ? beginning.slice(0, token) : beginning;
}
