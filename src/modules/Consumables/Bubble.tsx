import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { Animated, useWindowDimensions, View } from 'react-native';
import { animate } from '@/platform/motion';
import { watchScreenPosition } from '@/platform/watchScreenPosition';
import { announce, liveRegion } from '@/shared/announce';
import { useBackButtonOutsideNavigation } from '@/shared/navigation/useBackButton';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Body } from '@/shared/typography';
import { checkObjectsAreEqual } from '@/store/domain/checkObjectsAreEqual';
import { type Box, getMaxWidth, type Placement, placeBubble, SIDE_MARGIN } from './placeBubble';

/** What a hint has different from the others. */
export interface BubbleOverride {
  disableShadow?: boolean;
  /** The minimum distance to the left and right edge of the screen. */
  sideMargin?: number;
}

interface BubbleProps {
  text: string;
  anchor: RefObject<View | null>;
  placement: Placement;
  override?: BubbleOverride;
  /** The view that contains the bubble. It covers the whole screen. */
  layer: RefObject<View | null>;
  onClose: () => void;
}

const BLUE = '#086D9A';
/** Turned by 45 degrees, half of its diagonal reaches from the bubble to the anchor. */
const ARROW_SIZE = 11;

/** A tooltip: a text with an arrow that points at its anchor. */
export function Bubble({ text, anchor, placement, override = {}, layer, onClose }: BubbleProps) {
  const { disableShadow, sideMargin = SIDE_MARGIN } = override;
  const screen = useWindowDimensions();
  const [anchorBox, setAnchorBox] = useState<Box>();
  const [isAnchorVisible, setAnchorVisible] = useState(true);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [entrance] = useState(() => new Animated.Value(0));

  const measure = useEffectEvent(() => {
    if (!layer.current) return;
    anchor.current?.measureLayout(layer.current, (x, y, width, height) => {
      const box = { x, y, width, height };
      setAnchorBox((last) => (checkObjectsAreEqual(last, box) ? last : box));
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the anchor moves when the screen's size changes
  useEffect(() => {
    if (!anchor.current) return;
    return watchScreenPosition(anchor.current, (isVisible) => {
      setAnchorVisible(isVisible);
      measure();
    });
  }, [anchor, screen.width, screen.height]);

  // Android's back button closes the tooltip.
  useBackButtonOutsideNavigation(() => {
    onClose();
    return true;
  });

  const isMeasured = size.width > 0;
  useEffect(() => {
    if (!isMeasured) return;
    animate(entrance, 1, 200);
    announce(text);
  }, [isMeasured, entrance, text]);

  if (!anchorBox) return null;
  const { left, top, arrow } = placeBubble(anchorBox, size, screen, placement, sideMargin);
  const scale = entrance.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] });
  return (
    <Frame
      // Touches go through to the screen below.
      pointerEvents="none"
      role="alert"
      {...liveRegion('polite')}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[
        !disableShadow && shadow,
        {
          maxWidth: getMaxWidth(anchorBox, screen, placement, sideMargin),
          opacity: isAnchorVisible ? entrance : 0,
          // Moved by a transform: with `left`, the space up to the screen's right edge would limit the width.
          transform: [{ translateX: left }, { translateY: top }, { scale }],
          transformOrigin: [arrow.left, arrow.top, 0],
        },
      ]}
    >
      <Arrow style={{ left: arrow.left - ARROW_SIZE / 2, top: arrow.top - ARROW_SIZE / 2 }} />
      <Card>
        <Message>{text}</Message>
      </Card>
    </Frame>
  );
}

const Frame = styled(Animated.View)({
  position: 'absolute',
  top: 0,
  left: 0,
  borderRadius: spacing(1),
});
const shadow = {
  boxShadow: [{ offsetX: 0, offsetY: 4, blurRadius: 16, color: withAlpha(colors.black, 35) }],
};
const Card = styled(View)({
  paddingVertical: spacing(1.5),
  paddingHorizontal: spacing(2),
  borderRadius: spacing(1),
  backgroundColor: BLUE,
});
const Arrow = styled(View)({
  position: 'absolute',
  width: ARROW_SIZE,
  height: ARROW_SIZE,
  borderRadius: 2,
  backgroundColor: BLUE,
  transform: [{ rotate: '45deg' }],
});
const Message = styled(Body)({ color: '#ECECEC', textAlign: 'center', marginBottom: 0 });
