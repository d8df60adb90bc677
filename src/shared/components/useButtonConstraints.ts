import { useTextScale } from '@/platform/texts';
import { LARGE_TEXT_LIMIT } from '@/shared/theme/sizes';

export type ButtonSize = 'sm' | 'md' | 'lg';

interface ButtonConstraints {
  fontSize: number;
  letterSpacing: number;
  /** The padding, as a share of the large button's. */
  paddingScale: number;
  /** The height of a skewed button at the rider's text size. */
  height: number;
  /** How much further to the right the top of a skewed button is than its foot. */
  slant: number;
}

const sizes: Record<ButtonSize, Omit<ButtonConstraints, 'letterSpacing'>> = {
  sm: { fontSize: 15, paddingScale: 0.6, height: 30, slant: 11 },
  md: { fontSize: 20, paddingScale: 0.75, height: 50, slant: 15 },
  lg: { fontSize: 25, paddingScale: 1, height: 60, slant: 19 },
};

/** The measures that all buttons of one size share. */
export function useButtonConstraints(size: ButtonSize = 'lg'): ButtonConstraints {
  const scale = useTextScale(LARGE_TEXT_LIMIT);
  return { ...sizes[size], letterSpacing: -0.5, height: sizes[size].height * scale };
}
