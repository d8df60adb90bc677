import { View } from 'react-native';
import { I18n } from '@/localization';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Subtext, Subtitle, Title } from './layout';

interface ChoiceIntroductionProps {
  /** The path of the texts in the catalogue. */
  texts: 'client.onboarding.ridingStyles.index' | 'client.profileV2.ridingSkills.index';
}

/** The title and the explanation above a choice in the onboarding and the profile. */
export const ChoiceIntroduction = ({ texts }: ChoiceIntroductionProps) => (
  <Texts>
    <Title align="center">{[I18n.t(`${texts}.title1`), I18n.t(`${texts}.title2`)].join('\n')}</Title>
    <Subtitle align="center">{I18n.t(`${texts}.subtitle`)}</Subtitle>
    <Subtext align="center">{I18n.t(`${texts}.subtext`)}</Subtext>
  </Texts>
);

const Texts = styled(View)({ paddingTop: spacing(2), paddingHorizontal: spacing(2) });
