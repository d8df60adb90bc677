/** Colours are written as in "#e2703a". */
export function mix(from: string, to: string, share: number): string {
  const a = Number.parseInt(from.slice(1), 16);
  const b = Number.parseInt(to.slice(1), 16);
  const part = (shift: number) => {
    const start = (a >> shift) & 255;
    const end = (b >> shift) & 255;
    // Channels are rounded one by one: from 200 to 100 at a share of 0.25 gives 175.
    return Math.round(start + (end - start) * share) << shift;
  };
  // The padding keeps leading zeros: 0x00ff10 would otherwise print as "ff10".
  return `#${(part(16) | part(8) | part(0)).toString(16).padStart(6, '0')}`;
}

export const lighter = (colour: string, share: number): string => mix(colour, '#fff6e3', share);

export const darker = (colour: string, share: number): string => mix(colour, '#141a2b', share);
