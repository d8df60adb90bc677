import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { RowTransparent } from './layout';
import { ThemedActivityIndicator } from './spinners';

interface LoadingIconProps {
  /** Tells the rider by itself when it fails. */
  onPress: () => Promise<unknown>;
  /** Draws the control that starts `onPress`. */
  children: (start: () => void) => ReactNode;
}

/** Has a spinner in the place of a control for as long as what it started takes, so that nobody starts it twice. */
export function LoadingIcon({ onPress, children }: LoadingIconProps) {
  const [isRunning, setRunning] = useState(false);
  const run = useEffectEvent(onPress);
  // Not in the press itself: a second one may come before the control is gone.
  useEffect(() => {
    if (!isRunning) return;
    const end = () => setRunning(false);
    run().then(end, end);
  }, [isRunning]);

  if (!isRunning) return children(() => setRunning(true));
  return (
    <Place>
      <ThemedActivityIndicator />
    </Place>
  );
}

const Place = styled(RowTransparent)({ justifyContent: 'center', marginHorizontal: spacing(0.5) });
