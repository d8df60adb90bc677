/*
 * Draws a round mark, either empty or around a short text such as a count. The dot and its text
 * grow with the phone's text size under the same limit, so that the text keeps fitting.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { useIsCovered } from '@/platform/modals/ModalStage';
import { Pulse } from '@/platform/Pulse';
import { useTextScale } from '@/platform/texts';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodyTiny } from '@/shared/typography';

interface Props {
  /** The diameter, 12 by default. */
  size?: number;
  text?: string;
  /** Animates the dot every two seconds. */
  pulses?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The red dot that marks unseen content. */
export function NotifyDot({ size = 12, text, pulses, style }: Props) {
  const scale = useTextScale(BAR_TEXT_LIMIT);
  // A dot behind a modal stops pulsing.
  const isCovered = useIsCovered();
  // With a text of size 15 and a scale of 1.2 the side is 18. It is a minimum, so a longer text
  // widens the dot.
  const side = text ? size * scale : size;
  return (
    <Dot
      isOn={pulses && !isCovered}
      style={[{ minWidth: side, minHeight: side, borderRadius: side / 2 }, style]}
    >
      {text && <Value maxFontSizeMultiplier={BAR_TEXT_LIMIT}>{text}</Value>}
    </Dot>
  );
}

const Dot = styled(Pulse)({
  justifyContent: 'center',
  paddingHorizontal: 2,
  backgroundColor: colors.red,
});
const Value = styled(BodyTiny)({ color: colors.white, fontSize: 8, textAlign: 'center', marginBottom: 0 });
