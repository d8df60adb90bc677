import { View } from 'react-native';
import { fitText } from '@/platform/fitText';
import { Text } from '@/platform/texts';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { InterstateBlack, Label } from '@/shared/typography';

interface MetricProps {
  label: string;
  /** A value without a unit has no `unit`; `value` is `null` until it is known. */
  metric: { readonly value: string | null; readonly unit?: string };
  /** The font size of the value. It is large already, so the system's text size doesn't apply. */
  size?: number;
  /** The available width. The font shrinks for a value that is longer than usual, so that nothing is cut off. */
  width: number;
}

/** A measured value that can be read at a glance, below its label. */
export function Metric({ label, metric: { value, unit }, size = 60, width }: MetricProps) {
  const text = value ?? UNKNOWN;
  // Phones cut digits off in a line that is lower than the font's own, so the margins make it as high as `size`.
  const margin = ((1 - LINE_HEIGHT) / 2) * size;
  return (
    <Cell accessible accessibilityLabel={`${label}: ${text}${unit ? ` ${unit}` : ''}`} style={{ width }}>
      <StatLabelLarge key={label} {...fitText} maxFontSizeMultiplier={BAR_TEXT_LIMIT}>
        {unit ? `${label} - ${unit}` : label}
      </StatLabelLarge>
      <Value
        allowFontScaling={false}
        numberOfLines={1}
        style={{
          fontSize: Math.min(size, (width - 2 * PADDING) / widthOf(text)),
          lineHeight: LINE_HEIGHT * size,
          marginTop: margin,
          // On phones, `marginVertical` would lose against the bottom margin that all texts have.
          marginBottom: margin,
        }}
      >
        {value ?? <Unknown allowFontScaling={false}>{text}</Unknown>}
      </Value>
    </Cell>
  );
}

const UNKNOWN = '–';
const PADDING = spacing(0.5);
/** Relative to the font size. */
const LINE_HEIGHT = 1.27;

/** The width of a value relative to the font size. It consists of digits, points and colons. */
function widthOf(value: string): number {
  const digits = value.replace(/\D/g, '').length;
  return 0.668 * digits + 0.265 * (value.length - digits);
}

const Cell = styled(View)({ alignSelf: 'center', alignItems: 'center', paddingHorizontal: PADDING });
const StatLabelLarge = styled(Label)((theme) => ({
  marginBottom: spacing(0.5),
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
