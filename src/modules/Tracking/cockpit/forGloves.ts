import { GLOVE_TARGET } from '@/shared/map/CornerButton';
import { spacing } from '@/shared/theme/sizes';

/** The `viewStyles` for buttons that can be pressed with gloves. */
export const forGloves = { minWidth: 1.5 * GLOVE_TARGET, minHeight: GLOVE_TARGET };
/** The same for a button that is only a text. */
export const textForGloves = { ...forGloves, paddingHorizontal: spacing(1) };
