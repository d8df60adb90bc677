import { styled } from '@/shared/theme/styled';
import { BodyTiny } from '@/shared/typography';

/** Invisible text for screen readers: says what others recognise by colours or positions. */
export const ScreenReaderText = styled(BodyTiny)({
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  color: 'transparent',
});
