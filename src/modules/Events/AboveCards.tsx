import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '@/platform/motion';
import { useCarouselHeight } from './EventsMap/EventCarousel';

interface AboveCardsProps {
  areCardsShown: boolean;
  children: ReactNode;
}

/** Moves its children, in the map's lower left corner, up above the event cards while those are shown. */
export function AboveCards({ areCardsShown, children }: AboveCardsProps) {
  const [translateY] = useState(() => new Animated.Value(0));
  const height = useCarouselHeight();
  useEffect(() => animate(translateY, areCardsShown ? -height : 0, 100), [translateY, areCardsShown, height]);
  return (
    <Animated.View style={{ position: 'absolute', bottom: 0, left: 0, transform: [{ translateY }] }}>
      {children}
    </Animated.View>
  );
}
