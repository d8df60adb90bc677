import { GLOVE } from '@/shared/map/CornerButton';

/** The `viewStyles` of buttons that riders press with their gloves on. */
export const forGloves = { minWidth: 1.5 * GLOVE, minHeight: GLOVE };
