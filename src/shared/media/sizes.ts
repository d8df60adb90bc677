import { useEffect, useState } from 'react';
import { Image, useWindowDimensions } from 'react-native';
import { configService } from '@/core/config/configService';
import { spacing } from '@/shared/theme/sizes';
import { WINDOW_BREADTH } from '@/shared/utilities/window';

export const HORIZONTAL_PADDING = spacing(1);

/** The width of the pictures, videos and galleries in posts. */
export const PADDED_WIDTH = WINDOW_BREADTH - 2 * HORIZONTAL_PADDING;

/**
 * The width and height of a picture that is as wide as the window. Tall pictures are cropped, to leave space for the
 * content around them. Without a size the picture is square.
 */
export function scaleImageHeight(width: number, height: number): readonly [width: number, height: number] {
  const tallest = WINDOW_BREADTH * configService.unsafeConfig().PORTRAIT_VIDEO_HEIGHT_SCREEN_RATIO;
  const scaled = (height * WINDOW_BREADTH) / width;
  return [WINDOW_BREADTH, Number.isNaN(scaled) ? WINDOW_BREADTH : Math.min(scaled, tallest)];
}

interface Measured {
  url: string;
  /** Called instead of returning the third result. */
  setIsReady?: (isReady: boolean) => void;
}

/** Measures the picture at the address that is given in the first render. */
export function useScaledImageHeight({ url, setIsReady }: Measured) {
  const window = useWindowDimensions();
  const breadth = Math.min(window.width, window.height);
  const [height, setHeight] = useState(breadth);
  const [isReady, setReady] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first picture is measured, so that the layout stays stable
  useEffect(() => {
    let isGone = false;
    const finish = (measured?: number) => {
      if (isGone) return;
      if (measured) setHeight(measured);
      (setIsReady ?? setReady)(true);
    };
    Image.getSize(
      url,
      (width, height) => finish(scaleImageHeight(width, height)[1]),
      () => finish(),
    );
    return () => {
      isGone = true;
    };
  }, []);

  return [breadth, height, isReady] as const;
}
