import { useIsFocused } from '@react-navigation/native';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { animate } from '@/platform/motion';

const FADE_MS = 800;

/** The road, moving. It comes up over the still picture once it runs. */
export function IntroVideo() {
  const isFocused = useIsFocused();
  const [opacity] = useState(() => new Animated.Value(0));
  const player = useVideoPlayer(require('../../../assets/intro.mp4'), (made) => {
    made.muted = true;
    made.loop = true;
  });

  useEffect(() => {
    // Other screens lie over the first one, which stays as it is.
    if (isFocused) player.play();
    else player.pause();
  }, [player, isFocused]);

  return (
    <Animated.View aria-hidden style={[StyleSheet.absoluteFill, { opacity }]}>
      <VideoView
        player={player}
        contentFit="cover"
        nativeControls={false}
        playsInline
        // Android's other surface knows no opacity.
        surfaceType="textureView"
        style={styles.video}
        onFirstFrameRender={() => animate(opacity, 1, FADE_MS)}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ video: { width: '100%', height: '100%' } });
