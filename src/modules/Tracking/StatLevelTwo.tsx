import { View } from 'react-native';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { InterstateBlack, LabelSmall, Title5 } from '@/shared/typography';

interface StatTwoProps {
  stat: string;
  /** Shown smaller after the figure, such as its unit. */
  suffix: string;
  /** "md" unless given. */
  size?: 'md' | 'lg';
  /** Whether the figure is hidden from other riders. */
  disabled?: boolean;
}

interface StatLevelTwoProps extends StatTwoProps {
  label: string;
  /** The figure for screen readers, where it is not just the two parts. */
  spoken?: string;
  align?: 'center' | 'flex-start' | 'flex-end';
}

/** A figure of a ride with its label. */
export const StatLevelTwo = ({ label, spoken, align = 'center', ...figure }: StatLevelTwoProps) => (
  // Screen readers read label and figure together, with a blank before a unit.
  <Cell
    accessible
    accessibilityLabel={`${label}: ${spoken ?? figure.stat + figure.suffix.replace(/^\w/, ' $&')}`}
    style={{ alignItems: align }}
  >
    <StatLabel disabled={figure.disabled} numberOfLines={1}>
      {label}
    </StatLabel>
    <StatTwo {...figure} />
  </Cell>
);

/** A figure without a label. */
export const StatTwo = ({ stat, suffix, size = 'md', disabled }: StatTwoProps) => (
  <Figure>
    {size === 'md' ? (
      <Medium disabled={disabled}>{stat}</Medium>
    ) : (
      <Large disabled={disabled} maxFontSizeMultiplier={LARGE_TEXT_LIMIT}>
        {stat}
      </Large>
    )}
    <Suffix>{suffix}</Suffix>
  </Figure>
);

/** A row of two figures. */
export const Figures = styled(View)({
  flexDirection: 'row',
  gap: spacing(1),
  paddingBottom: spacing(1.5),
});

type Disabled = Pick<StatTwoProps, 'disabled'>;

const Cell = styled(View)({ flex: 1 });
const StatLabel = styled(LabelSmall)<Disabled>((theme, { disabled }) => ({
  marginBottom: spacing(0.5),
  textTransform: 'uppercase',
  color: disabled ? theme.textLowContrast : theme.textHint,
}));
const Figure = styled(View)({ flexDirection: 'row', alignItems: 'baseline', gap: spacing(0.5) });
const Stat = styled(InterstateBlack)<Disabled>((theme, { disabled }) => ({
  letterSpacing: -0.25,
  color: disabled ? theme.textLowContrast : theme.textDefault,
}));
// Phones would cut digits off in lines lower than these, so negative margins take away the space around the digits.
// Not `marginVertical`: on phones, the bottom margin that all texts have would win.
const Large = styled(Stat)({ fontSize: 40, lineHeight: 52, marginTop: -6, marginBottom: -6 });
const Medium = styled(Stat)({ fontSize: 20, lineHeight: 26, marginTop: -3, marginBottom: -3 });
const Suffix = styled(Title5)((theme) => ({
  textTransform: 'uppercase',
  color: theme.textLowContrast,
}));
