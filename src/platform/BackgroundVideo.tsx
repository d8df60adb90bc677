import { useVideoPlayer, type VideoSource, VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';
import { usePlayback } from './usePlayback';

export interface BackgroundVideoProps {
  /** A video in the application's bundle. */
  source: VideoSource;
  isPlaying: boolean;
  /** Called when the first frame is visible. */
  onShow: () => void;
}

/** A muted video that fills its parent and repeats. */
export function BackgroundVideo({ source, isPlaying, onShow }: BackgroundVideoProps) {
  const player = useVideoPlayer(source, (newPlayer) => {
    // By default iOS stops music and navigation for any video, even for a muted one.
    newPlayer.audioMixingMode = 'mixWithOthers';
    newPlayer.muted = true;
    newPlayer.loop = true;
    // It repeats without end, and the phone would never lock.
    newPlayer.keepScreenOnWhilePlaying = false;
  });
  usePlayback(player, isPlaying);

  return (
    <VideoView
      player={player}
      contentFit="cover"
      nativeControls={false}
      // Android's default surface can't be faded.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
      onFirstFrameRender={onShow}
    />
  );
}
