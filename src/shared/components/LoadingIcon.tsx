import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { RowTransparent } from './layout';
import { ThemedActivityIndicator } from './spinners';

interface LoadingIconProps {
  /** Has to report its own failures to the rider. */
  onPress: () => Promise<unknown>;
  /** Renders the control that starts `onPress`. */
  children: (start: () => void) => ReactNode;
}

/** Replaces a control with a spinner while its action runs, so that it can't be started twice. */
export function LoadingIcon({ onPress, children }: LoadingIconProps) {
  const [isRunning, setRunning] = useState(false);
  const run = useEffectEvent(onPress);
  // Started in an effect and not in the press handler: a second press may come before the control is gone.
  useEffect(() => {
    if (!isRunning) return;
    const stop = () => setRunning(false);
    run().then(stop, stop);
  }, [isRunning]);

  if (!isRunning) return children(() => setRunning(true));
  return (
    <SpinnerContainer>
      <ThemedActivityIndicator />
    </SpinnerContainer>
  );
}

const SpinnerContainer = styled(RowTransparent)({ justifyContent: 'center', marginHorizontal: spacing(0.5) });
