/*
 * Shows upload progress as a coloured fill that is scaled horizontally over its track, and
 * animates the scale whenever the share changes.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { clamp } from '@/platform/clamp';
import { animate } from '@/platform/motion';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import type { UploadProgress } from '@/store/notificationBar/notificationBarSlice';

interface ProgressBarProps {
  progress: UploadProgress;
  label: string;
}

export function ProgressBar({ progress: { current, total }, label }: ProgressBarProps) {
  // `current` is rounded before the division: 1.4 of 4 counts as 1, which gives 0.25 and is
  // announced as 25.
  const done = clamp(Math.round(current) / total, 0, 1);
  // Created once, at the current share, so a bar that appears halfway doesn't grow from zero.
  const [scaleX] = useState(() => new Animated.Value(done));
  useEffect(() => animate(scaleX, done, 150), [scaleX, done]);
  return (
    <Track accessible role="progressbar" aria-label={label} aria-valuenow={Math.round(100 * done)}>
      <Fill style={{ transform: [{ scaleX }] }} />
    </Track>
  );
}

const Track = styled(View)({
  flex: 1,
  height: spacing(0.5),
  borderRadius: 5,
  overflow: 'hidden',
  backgroundColor: colors.white,
});
/**
 * Scaling works from the centre by default. With the origin at the left, the fill grows to the
 * right.
 */
const Fill = styled(Animated.View)({ flex: 1, backgroundColor: colors.red2, transformOrigin: 'left' });
