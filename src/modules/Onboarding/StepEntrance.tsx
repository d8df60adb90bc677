/*
 * Fades and slides a step in with one animated value. Setup gives each step its own key, so every
 * change of step mounts a new instance and starts again from 0.
 */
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
  // Created once per mount, so a new render doesn't restart the animation.
  const [progress] = useState(() => new Animated.Value(isFirst ? 1 : 0));
  useEffect(() => animate(progress, 1, 300), [progress]);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [spacing(6), 0] });
  return <Container style={{ opacity: progress, transform: [{ translateX }] }}>{children}</Container>;
}

const Container = styled(Animated.View)({ flex: 1 });
