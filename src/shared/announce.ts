import { AccessibilityInfo, Platform } from 'react-native';

/** Has a screen reader say what has just appeared. Live regions do so by themselves, but iOS has none. */
export function announce(text: string): void {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}
