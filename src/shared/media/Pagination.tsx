import { Fragment, type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { spring } from '@/platform/motion';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface PaginationProps {
  index: number;
  total: number;
  /** Replaces the default dots. */
  dot?: ReactElement;
  activeDot?: ReactElement;
}

/** The width of a dot with its margins, in points, and the number of visible dots. */
const STEP = 12;
const VISIBLE_DOTS = 5;

/**
 * A dot for each slide. If there are many, only some are visible, with the current one in the middle where possible.
 */
export function Pagination({ index, total, dot, activeDot }: PaginationProps) {
  if (total < 2) return null;
  // Renders only the dots near the current one: a gallery may have dozens of pictures.
  const first = Math.max(0, index - VISIBLE_DOTS);
  const positions = [...Array(total).keys()].slice(first, index + VISIBLE_DOTS + 1);
  const dots = positions.map((position) => (
    <Fragment key={position}>{position === index ? (activeDot ?? <ActiveDot />) : (dot ?? <Dot />)}</Fragment>
  ));
  return (
    <Window aria-hidden>
      {total > VISIBLE_DOTS ? (
        <SlidingDots index={index} total={total}>
          <View style={{ width: first * STEP }} />
          {dots}
        </SlidingDots>
      ) : (
        dots
      )}
    </Window>
  );
}

function SlidingDots({ index, total, children }: { index: number; total: number; children: ReactNode }) {
  const [position] = useState(() => new Animated.Value(index - 2));
  useEffect(() => spring(position, index - 2), [index, position]);
  return (
    <InterpolatedView
      value={position}
      limit={total - VISIBLE_DOTS}
      x={-STEP}
      style={{ width: '100%', flexDirection: 'row' }}
    >
      {children}
    </InterpolatedView>
  );
}

const Window = styled(View)({
  flexDirection: 'row',
  justifyContent: 'center',
  alignSelf: 'center',
  width: VISIBLE_DOTS * STEP,
  marginTop: spacing(1),
  overflow: 'hidden',
  pointerEvents: 'none',
});

const Dot = styled(View)((theme) => ({
  width: 8,
  height: 8,
  borderRadius: 4,
  marginHorizontal: 2,
  marginVertical: 3,
  // Low-contrast texts have to be too readable for their colour to stand back behind the current dot.
  backgroundColor: theme.textButtonDisabled,
}));
const ActiveDot = styled(Dot)((theme) => ({ backgroundColor: theme.textButtonPrimary }));
