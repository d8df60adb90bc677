import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { FollowingProps } from './Following';

/** In a browser, React Native's own animated views are drawn anew for each change of their value. */
export function Following({ value, limit, x = 0, y = 0, ...view }: FollowingProps) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    // In a browser the component is the page's element.
    const element = ref.current as unknown as HTMLElement;
    const move = (current: number) => {
      const way = Math.max(0, Math.min(limit, current));
      element.style.transform = `translate(${x * way}px, ${y * way}px)`;
    };
    const listener = value.addListener((change) => move(change.value));
    // The only way to ask for the value.
    value.stopAnimation(move);
    return () => value.removeListener(listener);
  }, [value, limit, x, y]);
  return <View {...view} ref={ref} />;
}
