import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface CarouselProps {
  children: ReactNode;
  showPagination?: boolean;
  showCounter?: boolean;
  onIndexChanged?: (index: number) => void;
  onLastSlideReached?: (index: number) => void;
  /** How many slides are drawn beyond those that were seen; all when absent. */
  lazyLoad?: number;
  dot?: ReactElement;
  activeDot?: ReactElement;
  wrapperStyle?: StyleProp<ViewStyle>;
  initialIndex?: number;
}

/** Slides that a swipe turns, with dots below and a counter above them. */
export function Carousel(_props: CarouselProps): ReactNode {
  return null;
}
