import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { clamp } from './clamp';
import type { InterpolatedViewProps } from './InterpolatedView';

/**
 * Sets the element's style directly: React Native's animated views would render again for each change of the
 * value.
 */
export function InterpolatedView({ value, limit, x = 0, y = 0, opacity, ...view }: InterpolatedViewProps) {
  const ref = useRef<View>(null);
  const applyValue = useEffectEvent((current: number) => {
    // In browsers, a component's ref is its DOM element.
    const { style } = ref.current as unknown as HTMLElement;
    const clamped = clamp(current, 0, limit);
    if (x || y) style.transform = `translate(${x * clamped}px, ${y * clamped}px)`;
    if (opacity) style.opacity = `${opacity(clamped)}`;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the position depends on all of them
  useLayoutEffect(() => {
    const listener = value.addListener((change) => applyValue(change.value));
    // `stopAnimation` is the only way to read the current value.
    value.stopAnimation((current) => applyValue(current));
    return () => value.removeListener(listener);
  }, [value, limit, x, y]);
  return <View {...view} ref={ref} style={[view.style, opacity && ownLayer]} />;
}

/** Otherwise the browser would repaint the surroundings with each step. */
const ownLayer = { willChange: 'opacity' } as object;
