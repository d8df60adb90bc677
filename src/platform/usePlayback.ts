import type { VideoPlayer } from 'expo-video';
import { useEffect, useSyncExternalStore } from 'react';
import { appState } from './appState';

/**
 * Plays and pauses. Phones pause every player when the application goes behind, and leave it to the application to go on.
 * Returns whether the player should be playing now.
 */
export function usePlayback(player: VideoPlayer, shouldPlay: boolean): boolean {
  const isBehind = useSyncExternalStore(appState.listen, appState.current) === 'background';
  const isPlaying = shouldPlay && !isBehind;
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
  return isPlaying;
}
