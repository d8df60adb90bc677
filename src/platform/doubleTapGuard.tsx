import { useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { keepFocus } from './keepFocus';
import { createObservable } from './observable';

/** The longest time between the two taps of a double tap. */
export const DOUBLE_TAP_MS = 400;

const isBlocking = createObservable(false);
let timer: ReturnType<typeof setTimeout> | undefined;
/** By the clock of `performance.now()`, which touches are stamped with as well. */
let blockedUntil = 0;

/**
 * Blocks all touches for a moment. Call it when a pressed button disappears: the second tap of a double tap
 * would otherwise hit whatever takes its place.
 */
export function blockDoubleTap(): void {
  blockedUntil = performance.now() + DOUBLE_TAP_MS;
  clearTimeout(timer);
  timer = setTimeout(() => isBlocking.set(false), DOUBLE_TAP_MS);
  isBlocking.set(true);
}

/**
 * Blocks touches for a moment whenever `content` changes. For content that is replaced under the rider's
 * finger, such as the next step of a form. Navigation and modals do this by themselves.
 */
export function useDoubleTapGuard(content: unknown): void {
  const last = useRef(content);
  useLayoutEffect(() => {
    if (last.current === content) return;
    last.current = content;
    blockDoubleTap();
  }, [content]);
}

/** Whether a touch was made before the last block had ended. A busy phone may only get to it afterwards. */
export const wasBlocked = (touchTime: number): boolean => touchTime < blockedUntil;

/** Covers the whole application while touches are blocked. */
export function DoubleTapShield() {
  const isShown = useSyncExternalStore(isBlocking.subscribe, isBlocking.get);
  return (
    isShown && (
      <View
        testID="double-tap-shield"
        aria-hidden
        // Android would remove a view without visible content, and the touch would reach what lies below.
        collapsable={false}
        onStartShouldSetResponder={() => true}
        style={StyleSheet.absoluteFill}
        {...keepFocus}
      />
    )
  );
}
