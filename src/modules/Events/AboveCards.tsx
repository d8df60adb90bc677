import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '@/platform/motion';
import { useCarouselHeight } from './EventsMap/EventCarousel';

interface AboveCardsProps {
  areCardsShown: boolean;
  side: 'left' | 'right';
  children: ReactNode;
}

/** Keeps what stands in one of the map's lower corners out of the way of the cards. */
export function AboveCards({ areCardsShown, side, children }: AboveCardsProps) {
  const [rise] = useState(() => new Animated.Value(0));
  const height = useCarouselHeight();
  useEffect(() => animate(rise, areCardsShown ? -height : 0, 100), [rise, areCardsShown, height]);
  return (
    <Animated.View style={{ position: 'absolute', bottom: 0, [side]: 0, transform: [{ translateY: rise }] }}>
      {children}
    </Animated.View>
  );
}
