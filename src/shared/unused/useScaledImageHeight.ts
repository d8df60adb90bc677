import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { scaleImageHeight } from '@/shared/media/sizes';
import { useWindowBreadth } from '@/shared/utilities/window';

interface MeasuredPicture {
  url: string;
  /** Called instead of returning the third result. */
  setIsReady?: (isReady: boolean) => void;
}

/** Measures the picture at the address that is given in the first render. */
export function useScaledImageHeight({ url, setIsReady }: MeasuredPicture) {
  const breadth = useWindowBreadth();
  const [height, setHeight] = useState(breadth);
  const [isReady, setReady] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first picture is measured, so that the layout stays stable
  useEffect(() => {
    let isUnmounted = false;
    const finish = (measured?: number) => {
      if (isUnmounted) return;
      if (measured) setHeight(measured);
      (setIsReady ?? setReady)(true);
    };
    Image.getSize(
      url,
      (width, height) => finish(scaleImageHeight(width, height, breadth)),
      () => finish(),
    );
    return () => {
      isUnmounted = true;
    };
  }, []);

  return [breadth, height, isReady] as const;
}
