import { styled } from '@/shared/theme/styled';
import { BodyTiny } from '@/shared/typography';

/** Says to a screen reader, at this place, what everybody else sees from colours or sides. */
export const HeardText = styled(BodyTiny)({
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  color: 'transparent',
});
