import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '@/platform/motion';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

const ENTRANCE_MS = 300;

interface Props {
  /** The first step is simply there. */
  isFirst: boolean;
  children: ReactNode;
}

/** Lets a step drive in from the right. Until it is there, a second tap on the last step's button does nothing here. */
export function StepEntrance({ isFirst, children }: Props) {
  const [arrived] = useState(() => new Animated.Value(isFirst ? 1 : 0));
  const [isTouchable, setTouchable] = useState(isFirst);
  useEffect(() => animate(arrived, 1, ENTRANCE_MS), [arrived]);
  useTimeout(() => setTouchable(true), ENTRANCE_MS);
  const translateX = arrived.interpolate({ inputRange: [0, 1], outputRange: [spacing(6), 0] });
  return (
    <Stage
      pointerEvents={isTouchable ? 'auto' : 'none'}
      style={{ opacity: arrived, transform: [{ translateX }] }}
    >
      {children}
    </Stage>
  );
}

const Stage = styled(Animated.View)({ flex: 1 });
