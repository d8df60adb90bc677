import { type EventConsumer, NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useEffectEvent } from 'react';
import type { FlatList, ScrollView } from 'react-native';
import { isMotionReduced } from '@/platform/motion';
import { InFrontContext } from '@/shared/components/Layer';

/** The event that the bottom tabs send to their screens. */
export type TabEvents = { tabPress: { data: undefined } };

type Scrollable = Pick<ScrollView, 'scrollTo'> | Pick<FlatList, 'scrollToOffset'>;

/**
 * Scrolls a list or a `ScrollView` to its top when the rider presses the tab that is already open. Also returns a
 * function that does so.
 */
export function useScrollToTop(list: RefObject<Scrollable | null>, { animated = true } = {}): () => void {
  const navigation = useContext(NavigationContext);
  const isInFront = useContext(InFrontContext);

  function scrollToTop() {
    const { current } = list;
    const isAnimated = animated && !isMotionReduced();
    if (current && 'scrollToOffset' in current) current.scrollToOffset({ offset: 0, animated: isAnimated });
    else current?.scrollTo({ y: 0, animated: isAnimated });
  }

  const onTabPress = useEffectEvent(() => {
    if (isInFront && navigation?.isFocused()) scrollToTop();
  });
  useEffect(() => {
    const parent = navigation?.getParent();
    if (parent?.getState().type !== 'tab') return;
    return (parent as unknown as EventConsumer<TabEvents>).addListener('tabPress', () => onTabPress());
  }, [navigation]);

  return scrollToTop;
}
