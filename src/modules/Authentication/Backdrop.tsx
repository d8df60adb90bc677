import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BackgroundVideo } from '@/platform/BackgroundVideo';
import { animate, isMotionReduced } from '@/platform/motion';
import { Picture } from '@/platform/Picture';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { colors } from '@/shared/theme/colors';
import { withAlpha } from '@/shared/theme/withAlpha';

/** Loads the video only after the first screen has been drawn, so that it does not slow that down. */
const VIDEO_DELAY_MS = 1_000;
const FADE_MS = 800;

/** The first screen's background: a picture of a road, then a video unless the rider prefers reduced motion. */
export function Backdrop() {
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  const [hasVideo, setHasVideo] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  // The first screen stays mounted below other screens: the video pauses there.
  const isFocused = useIsFocused();

  useTimeout(() => setHasVideo(!isMotionReduced()), VIDEO_DELAY_MS);

  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <Picture
        source={require('../../../assets/road.svg')}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
      />
      {hasVideo && (
        <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
          <BackgroundVideo
            source={require('../../../assets/intro.mp4')}
            isPlaying={isFocused}
            onShow={() => animate(opacity, 1, FADE_MS)}
          />
        </Animated.View>
      )}
      {isWide && <View style={[StyleSheet.absoluteFill, styles.shade]} />}
    </View>
  );
}

// Darkens the sunset, which is as bright as the texts in front of it.
const styles = StyleSheet.create({ shade: { backgroundColor: withAlpha(colors.black, 40) } });
