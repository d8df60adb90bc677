import { styled } from '@/shared/theme/styled';
import { Touchable } from './Touchable';

/** Something to press, as high as a thumb needs it also where it looks lower. */
export const TouchArea = styled(Touchable)({ minHeight: 44, justifyContent: 'center' });

/** The same for an icon alone. */
export const IconTouchArea = styled(TouchArea)({ width: 44, height: 44, alignItems: 'center' });
