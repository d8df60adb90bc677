import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  useWindowDimensions,
  type View,
} from 'react-native';
import type { Event } from '@/model/records';
import { horizontalScroll } from '@/platform/horizontalScroll';
import { moveFocus } from '@/platform/modals/focus';
import { animate, isMotionReduced } from '@/platform/motion';
import { snapping } from '@/platform/snapping';
import { spacing } from '@/shared/theme/sizes';
import { EventCondensed, useCardHeight, WIDTH } from '../EventCondensed';

/** The height of the cards with their margins. */
export const useCarouselHeight = (): number => useCardHeight() + 20;

interface EventCarouselProps {
  events: readonly Event[];
  selectedId: string;
  /** Called when the rider has swiped to another card. */
  onSelect: (id: string) => void;
}

/** The event cards along the map's lower edge, scrolled to the selected one. */
export function EventCarousel({ events, selectedId, onSelect }: EventCarouselProps) {
  const height = useCarouselHeight();
  const [translateY] = useState(() => new Animated.Value(height));
  useEffect(() => animate(translateY, 0, 100), [translateY]);

  // The button that opened the cards has disappeared: the keyboard focus moves here.
  const container = useRef<View>(null);
  useEffect(() => {
    if (container.current) moveFocus(null, container.current, container.current);
  }, []);

  const list = useRef<FlatList<Event>>(null);
  const index = Math.max(
    events.findIndex(({ id }) => id === selectedId),
    0,
  );
  const [firstIndex] = useState(index);
  const position = useRef({ id: selectedId, offset: firstIndex * WIDTH });

  useLayoutEffect(() => {
    const { id, offset } = position.current;
    position.current.id = selectedId;
    if (Math.abs(offset - index * WIDTH) < 1) return;
    // If only other cards were added or removed, scroll without animation, so that the selected one does not seem to
    // move.
    const animated = id !== selectedId && !isMotionReduced();
    list.current?.scrollToOffset({ offset: index * WIDTH, animated });
  }, [index, selectedId]);

  const [restingOffset, setRestingOffset] = useState(firstIndex * WIDTH);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const offset = nativeEvent.contentOffset.x;
    position.current.offset = offset;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setRestingOffset(offset), 250);
  }

  const selectFrontCard = useEffectEvent((offset: number) => {
    // The first card that is at least 70 % visible.
    const front = events[Math.ceil(offset / WIDTH - 0.3)];
    if (front && front.id !== selectedId) onSelect(front.id);
  });
  useEffect(() => selectFrontCard(restingOffset), [restingOffset]);

  const { width } = useWindowDimensions();
  return (
    <Animated.View
      ref={container}
      tabIndex={-1}
      style={{
        position: 'absolute',
        bottom: 0,
        left: 0,
        right: 0,
        height,
        transform: [{ translateY }],
      }}
    >
      <FlatList
        ref={list}
        {...horizontalScroll}
        data={events}
        extraData={selectedId}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <EventCondensed event={item} isSelected={item.id === selectedId} />}
        getItemLayout={(_, itemIndex) => ({ length: WIDTH, offset: itemIndex * WIDTH, index: itemIndex })}
        initialScrollIndex={firstIndex}
        {...snapping(WIDTH)}
        // The list ends before the last card is at the front. With an interval only, iOS would scroll back from there.
        snapToOffsets={events.map((_, itemIndex) => itemIndex * WIDTH)}
        onScroll={handleScroll}
        scrollEventThrottle={16}
        // On wide windows the last card needs room to come close enough to the front to be selected.
        contentContainerStyle={{ paddingRight: Math.max(spacing(2), width - 1.7 * WIDTH + 1) }}
      />
    </Animated.View>
  );
}
