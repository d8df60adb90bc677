import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { animate, isMotionReduced } from '@/platform/motion';
import { Touchable } from '@/shared/components/Touchable';
import { styled } from '@/shared/theme/styled';

interface TextRolloverProps<Value> {
  text: Value;
  renderText: (text: Value) => ReactNode;
  onPress?: () => void;
  /** The duration of the whole animation, in milliseconds. */
  duration?: number;
  /** How far a value slides, in points. */
  translation?: number;
}

/** Animates a change of value like an odometer: the old value leaves at the bottom, the new one comes from above. */
export function TextRollover<Value extends string | number>({
  text,
  renderText,
  onPress,
  duration = 150,
  translation = 16,
}: TextRolloverProps<Value>) {
  const [shownText, setShownText] = useState(text);
  const lastText = useRef(text);
  // The old value leaves from 0 to 1, the new one arrives from 2 to 3. Created with the first change, since most values
  // never change.
  const [position, setPosition] = useState<Animated.Value>();

  const roll = useEffectEvent(() => {
    const half = isMotionReduced() ? 0 : duration / 2;
    const next = new Animated.Value(0);
    setPosition(next);
    animate(next, 1, half, Easing.linear);
    // By then the old value is invisible.
    return setTimeout(() => {
      setShownText(text);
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
    <Animated.View style={{ transform: [{ translateY }] }}>{renderText(shownText)}</Animated.View>
  ) : (
    renderText(shownText)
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
