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
import { type Box, getMaxWidth, type Placement, placeBubble } from './placeBubble';

interface BubbleProps {
  text: string;
  anchor: RefObject<View | null>;
  placement: Placement;
  /** The view that contains the bubble. It covers the whole screen. */
  layer: RefObject<View | null>;
  onClose: () => void;
}

const BLUE = '#086D9A';
const ARROW_SIZE = 14;
/** Stretches the arrow towards an anchor below the bubble's right corner. */
const SLANTED_ARROW = [{ rotate: '45deg' }, { scaleX: 3 }, { rotate: '45deg' }];

/** A tooltip: a text with an arrow that points at its anchor. */
export function Bubble({ text, anchor, placement, layer, onClose }: BubbleProps) {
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
  const { left, top, arrow } = placeBubble(anchorBox, size, screen, placement);
  const scale = entrance.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] });
  return (
    <Frame
      // Touches go through to the screen below.
      pointerEvents="none"
      role="alert"
      {...liveRegion('polite')}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={{
        maxWidth: getMaxWidth(anchorBox, screen, placement),
        opacity: isAnchorVisible ? entrance : 0,
        // Moved by a transform: with `left`, the space up to the screen's right edge would limit the width.
        transform: [{ translateX: left }, { translateY: top }, { scale }],
        transformOrigin: [arrow.left, arrow.top, 0],
      }}
    >
      {/* Drawn behind the card, as a slanted arrow reaches into the corner, where there may be text. */}
      <Arrow
        style={[
          { left: arrow.left - ARROW_SIZE / 2, top: arrow.top - ARROW_SIZE / 2 },
          arrow.isSlanted && { transform: SLANTED_ARROW },
        ]}
      />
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
  boxShadow: [{ offsetX: 0, offsetY: 4, blurRadius: 16, color: withAlpha(colors.black, 35) }],
});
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
