import { View } from 'react-native';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { InterstateBlack, LabelSmall, Title5 } from '@/shared/typography';

interface StatTwoProps {
  stat: string;
  /** Shown smaller after the figure, such as its unit. */
  suffix: string;
  size?: 'lg';
}

interface StatLevelTwoProps extends StatTwoProps {
  label: string;
  /** Whether the figure is hidden from other riders. */
  disabled?: boolean;
}

/** A figure of a ride with its label. */
export const StatLevelTwo = ({ label, disabled, ...figure }: StatLevelTwoProps) => (
  // Screen readers read label and figure together.
  <Cell
    accessible
    accessibilityLabel={`${label}: ${figure.stat}${figure.suffix}`}
    style={disabled && { opacity: 0.5 }}
  >
    <Name numberOfLines={1}>{label}</Name>
    <StatTwo {...figure} />
  </Cell>
);

/** A figure without a label. */
export const StatTwo = ({ stat, suffix, size }: StatTwoProps) => (
  <Figure>
    {size === 'lg' ? <Large maxFontSizeMultiplier={LARGE_TEXT_LIMIT}>{stat}</Large> : <Medium>{stat}</Medium>}
    <Suffix>{suffix}</Suffix>
  </Figure>
);

/** A row of two figures. */
export const Figures = styled(View)({
  flexDirection: 'row',
  gap: spacing(1),
  paddingBottom: spacing(1.5),
});

const Cell = styled(View)({ flex: 1 });
const Name = styled(LabelSmall)((theme) => ({
  marginBottom: spacing(0.25),
  textTransform: 'uppercase',
  color: theme.textHint,
}));
const Figure = styled(View)({ flexDirection: 'row', alignItems: 'baseline' });
// Phones would cut digits off in lines lower than these, so negative margins take away the space around the digits.
const Large = styled(InterstateBlack)({
  fontSize: 40,
  lineHeight: 52,
  marginVertical: -5,
  letterSpacing: -0.25,
});
const Medium = styled(InterstateBlack)({
  fontSize: 20,
  lineHeight: 26,
  marginVertical: -2,
  letterSpacing: -0.25,
});
const Suffix = styled(Title5)((theme) => ({
  textTransform: 'uppercase',
  color: theme.textLowContrast,
}));
