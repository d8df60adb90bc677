import { useTextScale } from '@/platform/texts';
import { LARGE_TEXT_LIMIT } from '@/shared/theme/sizes';

export type ButtonSize = 'sm' | 'md' | 'lg';

interface ButtonConstraints {
  fontSize: number;
  /** Small capitals would touch where large ones stand close together. */
  letterSpacing: number;
  /** How much there is of the large button's inner space. */
  roominess: number;
  /** Of a skewed button, for the size of texts that the rider has chosen. */
  height: number;
  /** How far a skewed button leans: its top lies this much further to the right than its foot. */
  slant: number;
}

const sizes: Record<ButtonSize, ButtonConstraints> = {
  sm: { fontSize: 15, letterSpacing: 0.25, roominess: 0.6, height: 30, slant: 11 },
  md: { fontSize: 20, letterSpacing: 0, roominess: 0.75, height: 50, slant: 15 },
  lg: { fontSize: 25, letterSpacing: -0.5, roominess: 1, height: 60, slant: 19 },
};

/** What the buttons of one size have in common. */
export function useButtonConstraints(size: ButtonSize = 'lg'): ButtonConstraints {
  const scale = useTextScale(LARGE_TEXT_LIMIT);
  return { ...sizes[size], height: sizes[size].height * scale };
}
