import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BackgroundVideo } from '@/platform/BackgroundVideo';
import { animate, isMotionReduced } from '@/platform/motion';
import { Picture } from '@/platform/Picture';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { colors } from '@/shared/theme/colors';
import { withAlpha } from '@/shared/theme/withAlpha';

/** The first screen should be there, and at rest, before the video takes its share of the connection. */
const VIDEO_DELAY_MS = 1_000;
const FADE_MS = 800;

/** What the first screen stands before: a road, which begins to move unless the rider asked for less motion. */
export function Backdrop() {
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  const [hasVideo, setHasVideo] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  // Other screens lie over the first one, which goes on behind them.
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

// There the words stand before the sunset, which is as bright as they are.
const styles = StyleSheet.create({ shade: { backgroundColor: withAlpha(colors.black, 40) } });
