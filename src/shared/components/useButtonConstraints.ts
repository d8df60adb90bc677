export type ButtonSize = 'sm' | 'md' | 'lg';

interface ButtonConstraints {
  fontSize: number;
  /** How much there is of the large button's inner space. */
  roominess: number;
  /** Of a skewed button. */
  height: number;
  /** How far a skewed button leans: its top lies this much further to the right than its foot. */
  slant: number;
}

const sizes: Record<ButtonSize, ButtonConstraints> = {
  sm: { fontSize: 15, roominess: 0.6, height: 30, slant: 11 },
  md: { fontSize: 20, roominess: 0.75, height: 50, slant: 15 },
  lg: { fontSize: 25, roominess: 1, height: 60, slant: 19 },
};

/** What the buttons of one size have in common. */
export const useButtonConstraints = (size: ButtonSize = 'lg'): ButtonConstraints => sizes[size];
