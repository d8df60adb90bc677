/*
 * Remembers the last focus under each route's key, and hands it to `returnFocus` when another
 * route comes to the front.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { currentFocus, type Focus, returnFocus } from './modals/focus';
import type * as Phones from './ScreenFocus';

export const ScreenFocus: typeof Phones.ScreenFocus = ({ routes, children }) => {
  const front = routes.at(-1)?.key ?? '';
  const lastFront = useRef(front);
  /** What had the focus last on each screen, without the modals above it. */
  const [focused] = useState(() => new Map<string, Focus>());

  useEffect(() => {
    // `routes` can change while the front stays the same, and the focus must not move then.
    if (lastFront.current === front) return;
    lastFront.current = front;
    // Forgets screens that have left the stack.
    for (const key of focused.keys()) if (!routes.some((route) => route.key === key)) focused.delete(key);
    // A new screen has no entry yet and passes null.
    returnFocus(focused.get(front) ?? null);
  }, [front, routes, focused]);

  return (
    <View {...marked} style={styles.screens} onFocus={() => void focused.set(front, currentFocus())}>
      {children}
    </View>
  );
};

/** `returnFocus` looks for the title here. */
const marked = { dataSet: { screens: true } } as ViewProps;
const styles = StyleSheet.create({ screens: { flex: 1 } });
