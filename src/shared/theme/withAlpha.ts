/**
 * The colour with another opacity: a percentage, or the two hexadecimal digits of the alpha channel, so 50 is a half
 * and "50" a third. A colour that is not written with "#" stays as it is.
 */
export function withAlpha(color: string, alpha: number | string): string {
  if (!color.startsWith('#')) return color;
  const digits = color.slice(1);
  const isShort = digits.length <= 4;
  const channel =
    typeof alpha === 'string'
      ? alpha
      : Math.floor((alpha / 100) * 255)
          .toString(16)
          .padStart(2, '0');
  return `#${digits.slice(0, isShort ? 3 : 6)}${channel.slice(0, isShort ? 1 : 2)}`;
}
