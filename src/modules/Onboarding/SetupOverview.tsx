/*
 * Shows what the setup consists of before the rider begins: a heading and one numbered row for
 * each step that asks for something. The rows come from a constant list whose keys lead to the
 * translations. They scroll if they don't fit, while the button that calls onNext stays below
 * them. Nothing is saved here, so onNext is the only prop taken.
 */
import { View } from 'react-native';
import { I18n } from '@/localization';
import { Picture } from '@/platform/Picture';
import { NextButton } from '@/shared/onboarding/buttons';
import { CenteredColumn, CenteredRow, Subtitle, Title, Wrapper } from '@/shared/onboarding/layout';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { LabelSmall } from '@/shared/typography';
import { FullTach } from './FullTach';
import { ScrollingContent } from './ScrollingContent';
import type { StepProps } from './stepProps';

/**
 * The order and the numbers match positions 1 to 4 of the steps in Setup, so a change there needs
 * one here too. The final step has no row.
 */
const rows = [
  { key: 'name', mark: require('../../../assets/marks/1.svg') },
  { key: 'styles', mark: require('../../../assets/marks/2.svg') },
  { key: 'location', mark: require('../../../assets/marks/3.svg') },
  { key: 'garage', mark: require('../../../assets/marks/4.svg') },
] as const;

/** The first step, which introduces the others. */
export function SetupOverview({ onNext }: Pick<StepProps, 'onNext'>) {
  // The common start of the translation keys. The row with the key name gets its title from
  // client.onboarding.overview.steps.name.title.
  const texts = 'client.onboarding.overview';
  return (
    <Wrapper>
      <ScrollingContent>
        <CenteredColumn style={{ flex: 1 }}>
          <FullTach />
          <Heading align="center">{I18n.t(`${texts}.title`)}</Heading>
          <Rows>
            {rows.map(({ key, mark }) => (
              <Row key={key}>
                <NumberPicture source={mark} />
                <Texts>
                  <Step color="blue2">{I18n.t(`${texts}.steps.${key}.title`)}</Step>
                  <Detail>{I18n.t(`${texts}.steps.${key}.subtitle`)}</Detail>
                </Texts>
              </Row>
            ))}
          </Rows>
        </CenteredColumn>
      </ScrollingContent>
      <Footer>
        <NextButton title={I18n.t(`${texts}.nextBtn`)} color={colors.white} onPress={onNext} />
      </Footer>
    </Wrapper>
  );
}

const Heading = styled(Title)({ marginHorizontal: spacing(2) });
const Rows = styled(View)({
  alignSelf: 'center',
  // Otherwise large texts would extend beyond the screen on phones.
  maxWidth: '100%',
  gap: spacing(2),
  paddingVertical: spacing(2),
});
const Row = styled(View)({ flexDirection: 'row', alignItems: 'center' });
const NumberPicture = styled(Picture)({ width: 40, height: 40, marginHorizontal: spacing(2) });
/**
 * React Native doesn't shrink items by default. This lets long texts wrap beside the number
 * instead of running past the edge of the row.
 */
const Texts = styled(View)({ flexShrink: 1, paddingRight: spacing(2) });
const Step = styled(Subtitle)({ marginBottom: 0 });
const Detail = styled(LabelSmall)({ fontSize: 16, lineHeight: 20, marginBottom: 0 });
/**
 * Lies outside the scrolling content, and its background differs from the deeper one used there.
 */
const Footer = styled(CenteredRow)((theme) => ({
  paddingVertical: spacing(5),
  backgroundColor: theme.background,
}));
