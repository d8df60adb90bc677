import { useEffect, useState } from 'react';
import { Animated, useWindowDimensions, type ViewProps } from 'react-native';
import { animate } from '@/platform/motion';
import { useStay } from '@/shared/hooks/useStay';
import { styled } from '@/shared/theme/styled';

const SLIDE_MS = 300;

/** A panel that slides in from the right over its parent. What it holds is always there. */
export function RNModal({ isVisible, style, ...panel }: ViewProps & { isVisible: boolean }) {
  const { width } = useWindowDimensions();
  const [away] = useState(() => new Animated.Value(isVisible ? 0 : 1));
  useEffect(() => animate(away, isVisible ? 0 : 1, SLIDE_MS), [away, isVisible]);
  // Once it has slid out nobody should get into it with the keyboard or a screen reader.
  const isThere = useStay(isVisible, SLIDE_MS);

  const translateX = away.interpolate({ inputRange: [0, 1], outputRange: [0, width] });
  return (
    <Panel {...panel} style={[{ display: isThere ? 'flex' : 'none', transform: [{ translateX }] }, style]} />
  );
}

const Panel = styled(Animated.View)((theme) => ({
  position: 'absolute',
  top: 0,
  right: 0,
  bottom: 0,
  left: 0,
  zIndex: 100,
  backgroundColor: theme.background,
}));
