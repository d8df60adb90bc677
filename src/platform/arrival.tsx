import { useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { keepFocus } from './keepFocus';

/** So late may the second tap of a double tap come. */
const ARRIVAL_MS = 350;

let arrival: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

/**
 * For whatever puts something new under the rider's finger: a page, a dialog, the next step in the same screen. When
 * `content` changes, the screen takes no touches for a moment, so that a second tap on the last button does not press the
 * one that has taken its place.
 */
export function useArrival(content: unknown): void {
  const last = useRef(content);
  useLayoutEffect(() => {
    if (last.current === content) return;
    last.current = content;
    clearTimeout(arrival);
    arrival = setTimeout(() => change(undefined), ARRIVAL_MS);
    change(arrival);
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
export function ArrivalShield() {
  const isArriving = useSyncExternalStore(watch, () => arrival !== undefined);
  return (
    isArriving && (
      <View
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
