import { useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { keepFocus } from './keepFocus';

/** So late may the second tap of a double tap come. */
const ARRIVAL_MS = 400;

let arrival: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

/**
 * The screen takes no touches for a moment. For a button that is gone once it was pressed: the second tap of a double tap
 * would hit what has taken its place.
 */
export function blockDoubleTap(): void {
  clearTimeout(arrival);
  arrival = setTimeout(() => change(undefined), ARRIVAL_MS);
  change(arrival);
}

/**
 * For whatever puts something new under the rider's finger, such as the next step in the same screen: holds touches
 * whenever `content` changes. Pages and modals do so by themselves.
 */
export function useDoubleTapGuard(content: unknown): void {
  const last = useRef(content);
  useLayoutEffect(() => {
    if (last.current === content) return;
    last.current = content;
    blockDoubleTap();
  }, [content]);
}

function change(next: typeof arrival): void {
  arrival = next;
  for (const listener of listeners) listener();
}

const watch = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** Lies over the whole application, while something arrives. */
export function DoubleTapShield() {
  const isArriving = useSyncExternalStore(watch, () => arrival !== undefined);
  return (
    isArriving && (
      <View
        testID="arrival"
        aria-hidden
        // Android would leave out a view that shows nothing, and the touch would go on to what lies below.
        collapsable={false}
        onStartShouldSetResponder={() => true}
        style={StyleSheet.absoluteFill}
        {...keepFocus}
      />
    )
  );
}
