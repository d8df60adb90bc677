import { styled } from '@/shared/theme/styled';
import { Touchable } from './Touchable';

/** A pressable element with the minimum height for a thumb, even if its content is lower. */
export const TouchArea = styled(Touchable)({ minHeight: 44, justifyContent: 'center' });

/** The same for a single icon. */
export const IconTouchArea = styled(TouchArea)({ width: 44, height: 44, alignItems: 'center' });
