import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { logger } from '@/core/logger';
import { isMotionReduced } from '@/platform/motion';

/** The first screen should be there, and at rest, before the video takes its share of the connection. */
const VIDEO_DELAY_MS = 1_000;

/** What the first screen stands before: a road, which begins to move unless the rider asked for less motion. */
export function Backdrop() {
  const { width, height } = useWindowDimensions();
  // What a window shows of the picture: the rider above the buttons, or the sunset where there is no room for both.
  const top = height > width ? '100%' : '58%';
  const [video, setVideo] = useState<typeof import('./IntroVideo')>();

  useEffect(() => {
    const timer = setTimeout(() => {
      if (isMotionReduced()) return;
      // The still picture will do.
      import('./IntroVideo').then(setVideo, (error) => logger.warn(error));
    }, VIDEO_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <Image
        source={require('../../../assets/road.svg')}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
        contentPosition={{ top, left: '50%' }}
      />
      {video && <video.IntroVideo />}
    </>
  );
}
