import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '@/platform/motion';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface Props {
  /** The first step appears without an animation. */
  isFirst: boolean;
  children: ReactNode;
}

/** Animates a step in from the right. */
export function StepEntrance({ isFirst, children }: Props) {
  const [arrived] = useState(() => new Animated.Value(isFirst ? 1 : 0));
  useEffect(() => animate(arrived, 1, 300), [arrived]);
  const translateX = arrived.interpolate({ inputRange: [0, 1], outputRange: [spacing(6), 0] });
  return <Stage style={{ opacity: arrived, transform: [{ translateX }] }}>{children}</Stage>;
}

const Stage = styled(Animated.View)({ flex: 1 });
