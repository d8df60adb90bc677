import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Announces new content to screen readers. Its view needs the props of `liveRegion`. */
export function announce(text: string): void {
  if (Platform.OS !== 'web') AccessibilityInfo.announceForAccessibility(text);
}

/**
 * The props of a live region, whose changes browsers announce by themselves. Phones need `announce`: iOS has no live
 * regions, and Android ignores those that have just been added.
 */
export const liveRegion = (urgency: 'polite' | 'assertive') =>
  Platform.OS === 'web' ? { accessibilityLiveRegion: urgency } : undefined;

/** Announces the text to a screen reader whenever it changes. Returns the props for the view that shows it. */
export function useAnnouncement(text: string) {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
  return { role: 'alert', ...liveRegion('polite') } as const;
}
