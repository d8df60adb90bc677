/*
 * Wraps the back button in the disc that the picture header exports.
 */
import { BackButton } from '@/shared/navigation/BackButton';
import { HeaderDisc } from '@/shared/navigation/PictureHeader';

export const WayBack = () => (
  <HeaderDisc>
    <BackButton />
  </HeaderDisc>
);
