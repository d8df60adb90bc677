import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WINDOW_BREADTH } from '@/shared/utilities/window';

export const SLIDE_WIDTH = 0.66 * WINDOW_BREADTH;
export const SLIDE_HEIGHT = 0.66 * SLIDE_WIDTH;

export interface ProfileSlide {
  readonly key: string;
  readonly content: ReactNode;
  /** Says what the slide shows, and where a tap leads. */
  readonly label?: string;
  readonly onPress?: () => void;
}

export interface ProfileCarouselHandle {
  readonly snapToIndex: (index: number) => void;
}

export interface ProfileCarouselProps {
  ref?: Ref<ProfileCarouselHandle>;
  items: readonly ProfileSlide[];
  /** The middle one, if absent. */
  initialIndex?: number;
  style?: StyleProp<ViewStyle>;
}

/** Slides side by side, of which one stands in the middle and the next ones can be seen. */
export const ProfileCarousel = (_: ProfileCarouselProps): ReactNode => null;
