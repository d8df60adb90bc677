import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '@/platform/motion';
import { CAROUSEL_HEIGHT } from './EventsMap/EventCarousel';

interface AboveCardsProps {
  areCardsShown: boolean;
  children: ReactNode;
}

/** Lifts what stands at the map's lower edge out of the way of the cards. */
export function AboveCards({ areCardsShown, children }: AboveCardsProps) {
  const [rise] = useState(() => new Animated.Value(0));
  useEffect(() => animate(rise, areCardsShown ? -CAROUSEL_HEIGHT : 0, 100), [rise, areCardsShown]);
  return (
    <Animated.View
      style={{
        position: 'absolute',
        bottom: 0,
        left: 0,
        right: 0,
        transform: [{ translateY: rise }],
        pointerEvents: 'box-none',
      }}
    >
      {children}
    </Animated.View>
  );
}
