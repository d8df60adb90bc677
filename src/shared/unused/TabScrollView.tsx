/*
 * Connects a scroll view to the tab list around it: `useTabList` supplies scroll props and content
 * style, and gets a function that moves this view.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Animated, type ScrollView, type ScrollViewProps } from 'react-native';
import { belowHeader, useTabList } from '@/shared/components/tabLists';

interface TabScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A `ScrollView` in a page of `SwipingTabs`. */
export function TabScrollView({ ref, contentContainerStyle, refreshControl, ...view }: TabScrollViewProps) {
  const scrollView = useRef<ScrollView>(null);
  // The component needs the ref itself for `scrollTo`, so the caller's ref is given the same
  // instance.
  useImperativeHandle(ref, () => scrollView.current as ScrollView);
  const { contentStyle, scrollProps } = useTabList((y) =>
    scrollView.current?.scrollTo({ y, animated: false }),
  );
  // The order decides conflicts: `scrollProps` override the caller's props, but the caller's
  // content style overrides `contentStyle`.
  return (
    <Animated.ScrollView
      {...view}
      {...scrollProps}
      ref={scrollView}
      refreshControl={belowHeader(refreshControl, contentStyle)}
      contentContainerStyle={[contentStyle, contentContainerStyle]}
    />
  );
}
