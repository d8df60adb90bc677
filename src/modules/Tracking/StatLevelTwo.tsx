import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { LabelSmall, Title3, Title5 } from '@/shared/typography';

interface StatLevelTwoProps {
  label: string;
  stat: string;
  /** Smaller, right behind the figure: its unit, say. */
  suffix: string;
}

/** A figure of a ride. */
export const StatLevelTwo = ({ label, stat, suffix }: StatLevelTwoProps) => (
  // A screen reader says it in one go.
  <Cell accessible accessibilityLabel={`${label}: ${stat}${suffix}`}>
    <Name numberOfLines={1}>{label}</Name>
    <Figure>
      <Title3>{stat}</Title3>
      <Suffix>{suffix}</Suffix>
    </Figure>
  </Cell>
);

const Cell = styled(View)({ flex: 1 });
const Name = styled(LabelSmall)((theme) => ({
  marginBottom: spacing(0.25),
  textTransform: 'uppercase',
  color: theme.textHint,
}));
const Figure = styled(View)({ flexDirection: 'row', alignItems: 'baseline' });
const Suffix = styled(Title5)((theme) => ({
  textTransform: 'uppercase',
  color: theme.textLowContrast,
}));
