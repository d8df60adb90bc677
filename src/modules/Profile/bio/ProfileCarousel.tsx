import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Size } from '@/platform/panZoomGeometry';
import { Slides } from '@/platform/Slides';
import { Touchable } from '@/shared/components/Touchable';
import { Arrows } from '@/shared/media/Arrows';
import { Pagination } from '@/shared/media/Pagination';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useWindowBreadth } from '@/shared/utilities/window';

export interface ProfileSlide {
  readonly key: string;
  readonly content: ReactNode;
  /** Describes the slide and the target of a tap. */
  readonly label?: string;
  readonly onPress?: () => void;
}

export interface ProfileCarouselHandle {
  readonly snapToIndex: (index: number) => void;
}

interface ProfileCarouselProps {
  ref?: Ref<ProfileCarouselHandle>;
  items: readonly ProfileSlide[];
  /** Defaults to the middle slide. */
  initialIndex?: number;
  style?: StyleProp<ViewStyle>;
}

/** The size of the pictures in the carousel. */
export function useSlideSize(): Size {
  const width = 0.66 * useWindowBreadth();
  return { width, height: 0.66 * width };
}

/** A carousel with one slide in the middle and parts of the next ones at its sides. */
export const ProfileCarousel = (props: ProfileCarouselProps) =>
  // Mounted with the first items, since the initial slide depends on them.
  props.items.length > 0 && <Carousel {...props} />;

function Carousel({ ref, items, initialIndex, style }: ProfileCarouselProps) {
  const [requestedIndex, setRequestedIndex] = useState(() => {
    const first = initialIndex ?? Math.round(items.length / 2) - 1;
    return first in items ? first : 0;
  });
  useImperativeHandle(ref, () => ({ snapToIndex: setRequestedIndex }), []);
  const { width } = useSlideSize();
  const last = items.length - 1;
  const index = Math.min(requestedIndex, last);
  return (
    <CarouselContainer style={style}>
      <View>
        <Slides index={index} slideWidth={width + GAP} onIndexChange={setRequestedIndex}>
          {items.map(({ key, content, label, onPress }, slideIndex) => (
            <View key={key} style={{ width }}>
              {Math.abs(slideIndex - index) > RENDERED_BESIDE ? null : onPress ? (
                <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
                  {content}
                </Touchable>
              ) : (
                content
              )}
            </View>
          ))}
        </Slides>
        <Arrows index={index} last={last} onIndexChange={setRequestedIndex} />
      </View>
      <Pagination index={index} total={items.length} />
    </CarouselContainer>
  );
}

/** The gap between two slides. */
const GAP = spacing(1);
/** The number of slides rendered on each side, so that a swipe doesn't reach an empty one. */
const RENDERED_BESIDE = 2;

const CarouselContainer = styled(View)({ width: '100%', marginVertical: spacing(2) });
