/*
 * Puts the back button on the disc of the picture header.
 */
import { BackButton } from '@/shared/navigation/BackButton';
import { HeaderDisc } from '@/shared/navigation/PictureHeader';

export const FloatingBackButton = () => (
  <HeaderDisc>
    <BackButton />
  </HeaderDisc>
);
