import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { InterpolatedViewProps } from './InterpolatedView';

/** In a browser, React Native's own animated views are drawn anew for each change of their value. */
export function InterpolatedView({ value, limit, x = 0, y = 0, opacity, ...view }: InterpolatedViewProps) {
  const ref = useRef<View>(null);
  const follow = useEffectEvent((current: number) => {
    // In a browser the component is the page's element.
    const { style } = ref.current as unknown as HTMLElement;
    const way = Math.max(0, Math.min(limit, current));
    if (x || y) style.transform = `translate(${x * way}px, ${y * way}px)`;
    if (opacity) style.opacity = `${opacity(way)}`;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it stands elsewhere once one of them changes
  useLayoutEffect(() => {
    const listener = value.addListener((change) => follow(change.value));
    // The only way to ask for the value.
    value.stopAnimation((current) => follow(current));
    return () => value.removeListener(listener);
  }, [value, limit, x, y]);
  return <View {...view} ref={ref} style={[view.style, opacity && ownLayer]} />;
}

/** Else whatever lies around it would be painted anew for each step. */
const ownLayer = { willChange: 'opacity' } as object;
