import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { styled } from '@/shared/theme/styled';
import { ThemedActivityIndicator } from './spinners';

interface LoadingIconProps {
  /** Has to report its own failures to the rider. */
  onPress: () => Promise<unknown>;
  /** Renders the control that starts `onPress`. */
  children: (start: () => void) => ReactNode;
}

/**
 * Shows a spinner in place of a control while its action runs, so that it can't be started twice. The control is only
 * hidden: if it were gone, the keyboard focus in browsers would be too.
 */
export function LoadingIcon({ onPress, children }: LoadingIconProps) {
  const [isRunning, setRunning] = useState(false);
  const run = useEffectEvent(onPress);
  // Started in an effect and not in the press handler: a second press may come before the control is hidden.
  useEffect(() => {
    if (!isRunning) return;
    const stop = () => setRunning(false);
    run().then(stop, stop);
  }, [isRunning]);

  return (
    <View>
      <View accessibilityElementsHidden={isRunning} style={isRunning && { opacity: 0 }}>
        {children(() => setRunning(true))}
      </View>
      {isRunning && (
        <SpinnerContainer>
          <ThemedActivityIndicator />
        </SpinnerContainer>
      )}
    </View>
  );
}

const SpinnerContainer = styled(View)({
  ...StyleSheet.absoluteFill,
  alignItems: 'center',
  justifyContent: 'center',
});
