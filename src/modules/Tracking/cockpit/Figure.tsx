import { View } from 'react-native';
import { fitText } from '@/platform/fitText';
import { Text, useTextScale } from '@/platform/texts';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { InterstateBlack, InterstateBold } from '@/shared/typography';

export interface FigureProps {
  label: string;
  /** `null` until it is known. */
  value: string | null;
  /** Shown smaller after the value: seconds, which are less important. */
  suffix?: string;
  unit?: string;
  /** The font size of the value. It is computed from the available space, so the system's text size doesn't apply. */
  size: number;
  /** The available width. The font shrinks for a value that is longer than usual, so that nothing is cut off. */
  width: number;
}

/** A measured value that can be read at a glance. */
export function Figure({ label, value, suffix = '', unit, size, width }: FigureProps) {
  const text = value ?? UNKNOWN;
  const fontSize = Math.min(size, (width - 2 * PADDING) / widthOf(text, suffix));
  return (
    <Cell
      accessible
      accessibilityLabel={`${label}: ${text}${suffix} ${unit ?? ''}`}
      // Figures side by side or above each other share the space by their font size.
      style={{ flexGrow: size }}
    >
      <Label key={label} {...fitText} maxFontSizeMultiplier={BAR_TEXT_LIMIT}>
        {unit ? `${label} - ${unit}` : label}
      </Label>
      <Value
        allowFontScaling={false}
        numberOfLines={1}
        style={{
          fontSize,
          lineHeight: LINE_HEIGHT * size,
          height: LINE_HEIGHT * size,
          marginTop: -ABOVE_DIGITS * size,
          marginBottom: (ABOVE_DIGITS + DIGIT_HEIGHT - LINE_HEIGHT) * size,
        }}
      >
        {value ?? <Unknown allowFontScaling={false}>{text}</Unknown>}
        {suffix ? (
          <Value allowFontScaling={false} style={{ fontSize: SUFFIX_SCALE * fontSize }}>
            {suffix}
          </Value>
        ) : null}
      </Value>
    </Cell>
  );
}

const UNKNOWN = '–';
const PADDING = spacing(0.5);

// Relative to the font size. Phones cut digits off in a line that is lower than the font's own, so negative margins take
// away the empty space above and below the digits.
const LINE_HEIGHT = 1.27;
const ABOVE_DIGITS = 0.175;
export const DIGIT_HEIGHT = 0.76;
const SUFFIX_SCALE = 0.55;

/**
 * The width of a value, with the smaller part after it, relative to the font size. Both consist of digits, points and
 * colons.
 */
export function widthOf(value: string, suffix = ''): number {
  const digits = value.replace(/\D/g, '').length;
  const width = 0.668 * digits + 0.265 * (value.length - digits);
  return suffix ? width + SUFFIX_SCALE * widthOf(suffix) : width;
}

const LABEL_LINE = 22;
const BELOW_LABEL = spacing(0.5);
export const useLabelHeight = () => LABEL_LINE * useTextScale(BAR_TEXT_LIMIT) + BELOW_LABEL;

const Cell = styled(View)({
  flexBasis: 0,
  alignItems: 'center',
  justifyContent: 'center',
  paddingHorizontal: PADDING,
});
const Label = styled(InterstateBold)((theme) => ({
  fontSize: 18,
  lineHeight: LABEL_LINE,
  marginBottom: BELOW_LABEL,
  textTransform: 'uppercase',
  color: theme.textHint,
}));
const Value = styled(InterstateBlack)((theme) => ({
  // Digits of equal width, so that nothing moves while they change.
  fontVariant: ['tabular-nums'],
  letterSpacing: 0,
  color: theme.textHighContrast,
}));
/** A placeholder as large as the value, but faint, so that it isn't mistaken for a figure. */
const Unknown = styled(Text)((theme) => ({ color: theme.textFaint }));
