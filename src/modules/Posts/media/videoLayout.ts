import type { ViewStyle } from 'react-native';
import { configService } from '@/core/config/configService';
import { FeatureGate } from '@/core/featureGate';

type Layout = Pick<ViewStyle, 'transform'> & {
  /** Whether the player is rotated by 90 degrees, in a square box. */
  readonly rotated: boolean;
  readonly dimensions: { readonly width: number; readonly height: number };
  readonly resizeMode: 'cover';
  readonly posterResizeMode: 'cover' | 'contain';
};

/**
 * How a video is placed in its post. Phones record in portrait or landscape, and the server has rotated the frames only
 * where `autoRotationOff` is false. `supported` says whether this device can play the video.
 */
export function getOrientationContingentState(
  autoRotationOff: boolean,
  rotation: unknown,
  width: number,
): Layout & { readonly supported: boolean } {
  const supported = FeatureGate.videoEnabled();
  const square: Layout = {
    rotated: false,
    dimensions: { width, height: width },
    resizeMode: 'cover',
    posterResizeMode: 'cover',
  };
  if (!autoRotationOff || !Number.isInteger(rotation)) {
    return { ...square, posterResizeMode: 'contain', supported };
  }
  return { ...square, ...rotatedLayout(rotation, width), supported };
}

function rotatedLayout(rotation: unknown, width: number): Partial<Layout> {
  const { PORTRAIT_VIDEO_HEIGHT_SCREEN_RATIO, LANDSCAPE_VIDEO_HEIGHT_SCREEN_RATIO } =
    configService.unsafeConfig();
  const tall = Math.round(width * PORTRAIT_VIDEO_HEIGHT_SCREEN_RATIO);
  const wide = { width, height: Math.round(width * LANDSCAPE_VIDEO_HEIGHT_SCREEN_RATIO) };
  const sideways = { rotated: true, dimensions: { width: tall, height: tall } };
  switch (rotation) {
    case 0:
      return { dimensions: wide };
    case 180:
      return { dimensions: wide, transform: [{ rotate: '180deg' }] };
    case 90:
      return { ...sideways, transform: [{ rotate: '90deg' }] };
    case 270:
      return { ...sideways, transform: [{ rotate: '270deg' }] };
    default:
      return {};
  }
}
