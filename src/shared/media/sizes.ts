import { configService } from '@/core/config/configService';
import { spacing } from '@/shared/theme/sizes';
import { useWindowBreadth } from '@/shared/utilities/window';

const HORIZONTAL_PADDING = spacing(1);

/** The width of the pictures, videos and galleries in posts. */
export const usePaddedWidth = (): number => useWindowBreadth() - 2 * HORIZONTAL_PADDING;

/**
 * The height of a picture that is as wide as the window. Tall pictures are cropped, to leave space for the content
 * around them. Without a size the picture is square.
 */
export function scaleImageHeight(width: number, height: number, breadth: number): number {
  const tallest = breadth * configService.unsafeConfig().PORTRAIT_VIDEO_HEIGHT_SCREEN_RATIO;
  const scaled = (height * breadth) / width;
  return Number.isNaN(scaled) ? breadth : Math.min(scaled, tallest);
}
