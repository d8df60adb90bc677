import { Children, type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { clamp } from '@/platform/clamp';
import { Slides } from '@/platform/Slides';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body } from '@/shared/typography';
import { Arrows } from './Arrows';
import { ICON_BAR_WIDTH } from './mediaParts';
import { Pagination } from './Pagination';

interface CarouselProps {
  children: ReactNode;
  showPagination?: boolean;
  showCounter?: boolean;
  onIndexChanged?: (index: number) => void;
  onLastSlideReached?: (index: number) => void;
  /** How many slides are rendered after the last one that the rider has reached; all by default. */
  lazyLoad?: number;
  dot?: ReactElement;
  activeDot?: ReactElement;
  wrapperStyle?: StyleProp<ViewStyle>;
  initialIndex?: number;
  /** Whether the slides have buttons along their right edge, which the arrows must not cover. */
  hasIconBars?: boolean;
}

/** Slides to swipe through, with dots below them and a counter above. */
export function Carousel(props: CarouselProps) {
  const { showPagination = true, showCounter = true, lazyLoad = Infinity, initialIndex = 0 } = props;
  const slides = Children.toArray(props.children);
  const last = slides.length - 1;
  const [chosenIndex, setChosenIndex] = useState(initialIndex);
  const index = clamp(chosenIndex, 0, last);
  /** The number of slides up to the furthest one that was reached; 0 until the rider leaves the first slide. */
  const [reachedCount, setReachedCount] = useState(initialIndex === 0 ? 0 : initialIndex + 1);

  function showSlide(next: number) {
    setChosenIndex(next);
    setReachedCount((before) => Math.max(before, next + 1));
    props.onIndexChanged?.(next);
    if (next === last) props.onLastSlideReached?.(next);
  }

  const lastInitialIndex = useRef(initialIndex);
  useEffect(() => {
    if (lastInitialIndex.current === initialIndex) return;
    lastInitialIndex.current = initialIndex;
    setChosenIndex(initialIndex);
    setReachedCount((before) => Math.max(before, initialIndex + 1));
  }, [initialIndex]);

  const counter = `${index + 1} / ${Math.max(1, last + 1)}`;
  return (
    <Wrapper style={props.wrapperStyle}>
      <View>
        <Slides index={index} onIndexChange={showSlide}>
          {slides.map((slide, position) => (position < reachedCount + lazyLoad ? slide : null))}
        </Slides>
        <Arrows
          index={index}
          last={last}
          onIndexChange={showSlide}
          right={props.hasIconBars ? ICON_BAR_WIDTH : 0}
        />
      </View>
      {showPagination && (
        <Pagination index={index} total={slides.length} dot={props.dot} activeDot={props.activeDot} />
      )}
      {showCounter && (
        <Counter>
          <CountText maxFontSizeMultiplier={BAR_TEXT_LIMIT}>{counter}</CountText>
        </Counter>
      )}
    </Wrapper>
  );
}

const Wrapper = styled(View)({ marginBottom: spacing(3) });

const Counter = styled(View)({
  position: 'absolute',
  top: spacing(1),
  right: spacing(1),
  borderRadius: 6,
  paddingVertical: 2,
  paddingHorizontal: 6,
  // Dark enough for white text on a white picture.
  backgroundColor: withAlpha(colors.black, 55),
  pointerEvents: 'none',
});
const CountText = styled(Body)({ color: colors.white, marginBottom: 0 });
