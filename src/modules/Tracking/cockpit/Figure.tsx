import { View } from 'react-native';
import { fitText } from '@/platform/fitText';
import { Text, useTextScale } from '@/platform/texts';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { InterstateBlack, InterstateBold } from '@/shared/typography';

export interface FigureProps {
  label: string;
  /** Null while it isn't known. */
  value: string | null;
  /** Behind the value and smaller: seconds, which nobody needs at a glance. */
  rest?: string;
  unit?: string;
  /** Of the value's letters. It fills the room that there is, and so doesn't grow with the rider's other texts. */
  size: number;
  /** How wide the figure may be. The letters of a longer value than usual get smaller: nothing of it is left out. */
  width: number;
}

/** What is measured on a ride, to be read in half a second. */
export function Figure({ label, value, rest = '', unit, size, width }: FigureProps) {
  const text = value ?? UNKNOWN;
  const fontSize = Math.min(size, (width - 2 * PADDING) / widthOf(text, rest));
  return (
    <Cell
      accessible
      accessibilityLabel={`${label}: ${text}${rest} ${unit ?? ''}`}
      // Shares the room with those beside it, or above and below it.
      style={{ flexGrow: size }}
    >
      <Label key={label} {...fitText} maxFontSizeMultiplier={BAR_TEXT_LIMIT}>
        {unit ? `${label} - ${unit}` : label}
      </Label>
      <Value
        allowFontScaling={false}
        numberOfLines={1}
        style={{ fontSize, lineHeight: LINE * size, marginBottom: (DIGIT_HEIGHT - LINE) * size }}
      >
        {value ?? <Unknown allowFontScaling={false}>{text}</Unknown>}
        {rest ? (
          <Value
            allowFontScaling={false}
            style={{ fontSize: REST * fontSize, lineHeight: REST * LINE * size }}
          >
            {rest}
          </Value>
        ) : null}
      </Value>
    </Cell>
  );
}

const UNKNOWN = '–';
const PADDING = spacing(0.5);

// All of these for a letter size of 1. The typeface leaves room below its digits, where nothing is drawn.
const LINE = 0.92;
export const DIGIT_HEIGHT = 0.76;
const REST = 0.55;

/** How wide a value is, and what stands behind it: digits, and points or colons between them. */
export function widthOf(value: string, rest = ''): number {
  const digits = value.replace(/\D/g, '').length;
  const width = 0.668 * digits + 0.265 * (value.length - digits);
  return rest ? width + REST * widthOf(rest) : width;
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
  // Digits of one width: nothing beside them moves while they change.
  fontVariant: ['tabular-nums'],
  letterSpacing: 0,
  color: theme.textHighContrast,
}));
/** As large as the value around it, and no figure at a glance. */
const Unknown = styled(Text)((theme) => ({ color: theme.textFaint }));
