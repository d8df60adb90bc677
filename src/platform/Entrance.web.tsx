import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { EntranceProps } from './Entrance';
import { isMotionReduced } from './motion';

/** Uses the browser's animations: React Native's would run JavaScript for every frame. */
export function Entrance({ x = 0, y = 0, rotation = 0, fadesIn, delay = 0, ...view }: EntranceProps) {
  const ref = useRef<View>(null);
  const enter = useEffectEvent(() => {
    const start = {
      transform: `translate(${x}px, ${y}px) rotate(${rotation}deg)`,
      ...(fadesIn && { opacity: 0 }),
    };
    // In browsers, a component's ref is its DOM element.
    const element = ref.current as unknown as HTMLElement;
    element.animate([start, {}], {
      delay,
      duration: 300,
      easing: 'cubic-bezier(0.2, 1.3, 0.5, 1)',
      fill: 'backwards',
    });
  });
  useLayoutEffect(() => {
    if (!isMotionReduced()) enter();
  }, []);
  return <View {...view} ref={ref} />;
}
