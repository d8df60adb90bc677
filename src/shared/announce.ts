import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Announces new content to screen readers. Live regions do so by themselves, but iOS has none. */
export function announce(text: string): void {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}

/** Announces the text to a screen reader whenever it changes. Returns the props for the view that shows it. */
export function useAnnounced(text: string) {
  useEffect(() => announce(text), [text]);
  return { role: 'alert', accessibilityLiveRegion: 'polite' } as const;
}
