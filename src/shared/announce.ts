import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Has a screen reader say what has just appeared. Live regions do so by themselves, but iOS has none. */
export function announce(text: string): void {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}

/** Has a text read out that has just appeared. Gives the inputs of the view around it. */
export function useAnnounced(text: string) {
  useEffect(() => announce(text), [text]);
  return { role: 'alert', accessibilityLiveRegion: 'polite' } as const;
}
