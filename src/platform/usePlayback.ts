import type { VideoPlayer } from 'expo-video';
import { useEffect, useSyncExternalStore } from 'react';
import { appState } from './appState';

/**
 * Plays or pauses a video. Phones pause all players in the background, but don't resume them. Returns whether
 * the player should be playing at the moment.
 */
export function usePlayback(player: VideoPlayer, shouldPlay: boolean): boolean {
  const isBehind = useSyncExternalStore(appState.subscribe, appState.current) === 'background';
  const isPlaying = shouldPlay && !isBehind;
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
  return isPlaying;
}
