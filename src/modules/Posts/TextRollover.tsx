import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { animate, isMotionReduced } from '@/platform/motion';
import { Touchable } from '@/shared/components/Touchable';
import { styled } from '@/shared/theme/styled';

interface TextRolloverProps<Value> {
  text: Value;
  renderText: (text: Value) => ReactNode;
  onPress?: () => void;
  /** Of the whole roll, in milliseconds. */
  duration?: number;
  /** How far a value slides, in points. */
  translation?: number;
}

/** Rolls to a new value as a milometer does: the old one leaves at the foot, the new one comes from above. */
export function TextRollover<Value extends string | number>({
  text,
  renderText,
  onPress,
  duration = 150,
  translation = 16,
}: TextRolloverProps<Value>) {
  const [shown, setShown] = useState(text);
  const lastText = useRef(text);
  // From 0 to 1 the old value leaves, from 2 to 3 the new one comes. There is none before the first roll: most never do.
  const [position, setPosition] = useState<Animated.Value>();

  const roll = useEffectEvent(() => {
    const half = isMotionReduced() ? 0 : duration / 2;
    const next = new Animated.Value(0);
    setPosition(next);
    animate(next, 1, half, Easing.linear);
    // The old value is well out of sight by then.
    return setTimeout(() => {
      setShown(text);
      next.setValue(2);
      animate(next, 3, half, Easing.linear);
    }, half * 1.1);
  });
  useEffect(() => {
    if (text === lastText.current) return;
    lastText.current = text;
    const timer = roll();
    return () => clearTimeout(timer);
  }, [text]);

  const translateY = position?.interpolate({
    inputRange: [0, 1, 2, 3],
    outputRange: [0, translation, -translation, 0],
  });
  const value = translateY ? (
    <Animated.View style={{ transform: [{ translateY }] }}>{renderText(shown)}</Animated.View>
  ) : (
    renderText(shown)
  );
  return (
    <Window>
      {onPress ? (
        <Touchable accessibilityRole="button" onPress={onPress}>
          {value}
        </Touchable>
      ) : (
        value
      )}
    </Window>
  );
}

const Window = styled(View)({ overflow: 'hidden' });
