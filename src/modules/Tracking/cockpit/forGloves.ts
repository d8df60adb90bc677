import { GLOVE } from '@/shared/map/CornerButton';
import { spacing } from '@/shared/theme/sizes';

/** The `viewStyles` of buttons that riders press with their gloves on. */
export const forGloves = { minWidth: 1.5 * GLOVE, minHeight: GLOVE };
/** The same for a button that is only a text. */
export const textForGloves = { ...forGloves, paddingHorizontal: spacing(1) };
