import { Fragment, type ReactElement, useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { Following } from '@/platform/Following';
import { animate } from '@/platform/motion';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface PaginationProps {
  index: number;
  total: number;
  /** In place of the usual dots. */
  dot?: ReactElement;
  activeDot?: ReactElement;
}

/** A dot with its margins, in points, and how many of them are seen at once. */
const STEP = 12;
const SEEN = 5;
const MOVE_MS = 200;

/** A dot for each of several slides. Of many only some are seen, with the current one in their middle where it can be. */
export function Pagination({ index, total, dot = <Dot />, activeDot = <Dot isActive /> }: PaginationProps) {
  if (total < 2) return null;
  const dots = [...Array(total).keys()].map((place) => (
    <Fragment key={place}>{place === index ? activeDot : dot}</Fragment>
  ));
  return (
    <Window aria-hidden>
      {total > SEEN ? (
        <Moving index={index} total={total}>
          {dots}
        </Moving>
      ) : (
        dots
      )}
    </Window>
  );
}

function Moving({ index, total, children }: { index: number; total: number; children: ReactElement[] }) {
  const [place] = useState(() => new Animated.Value(index - 2));
  useEffect(() => animate(place, index - 2, MOVE_MS), [index, place]);
  return (
    <Following value={place} limit={total - SEEN} x={-STEP} style={{ width: '100%', flexDirection: 'row' }}>
      {children}
    </Following>
  );
}

const Window = styled(View)({
  flexDirection: 'row',
  justifyContent: 'center',
  alignSelf: 'center',
  width: SEEN * STEP,
  marginTop: spacing(1),
  overflow: 'hidden',
  pointerEvents: 'none',
});

const Dot = styled(View)<{ isActive?: boolean }>((theme, { isActive }) => ({
  width: 8,
  height: 8,
  borderRadius: 4,
  marginHorizontal: 2,
  marginVertical: 3,
  backgroundColor: isActive ? theme.textButtonPrimary : theme.textLowContrast,
  opacity: isActive ? 1 : 0.4,
}));
