/** Decodes a text parameter of a screen. It is URL-encoded if it comes from a deep link. */
export function decodeParam(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
