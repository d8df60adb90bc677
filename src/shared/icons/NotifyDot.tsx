import { useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { animate, isMotionReduced } from '@/platform/motion';
import { useInterval } from '@/shared/hooks/useInterval';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodyTiny } from '@/shared/typography';

const PULSE_MS = 2_000;

interface Props {
  /** 12 without one. */
  size?: number;
  text?: string;
  /** Makes the dot jump every two seconds. */
  pulses?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The red dot that marks what the rider has not seen. */
export function NotifyDot({ size = 12, text, pulses, style }: Props) {
  const [scale] = useState(() => new Animated.Value(1));
  useInterval(
    () => {
      if (isMotionReduced()) return;
      scale.setValue(1.2);
      animate(scale, 1.1, PULSE_MS, Easing.bounce);
    },
    pulses ? PULSE_MS : null,
    true,
  );
  return (
    <Dot style={[{ minWidth: size, minHeight: size, borderRadius: size / 2, transform: [{ scale }] }, style]}>
      {text && <Value maxFontSizeMultiplier={BAR_TEXT_LIMIT}>{text}</Value>}
    </Dot>
  );
}

const Dot = styled(Animated.View)({
  justifyContent: 'center',
  paddingHorizontal: 2,
  backgroundColor: colors.red,
});
const Value = styled(BodyTiny)({ color: colors.white, fontSize: 8, textAlign: 'center', marginBottom: 0 });
