import { Image } from 'expo-image';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { LabelSmall } from '@/shared/typography';
import { NextButton } from '@/shared/wayIn/buttons';
import { CenteredColumn, CenteredRow, Content, Subtitle, Title, Wrapper } from '@/shared/wayIn/layout';
import { FullTach } from './FullTach';
import type { StepProps } from './stepProps';

const rows = [
  { key: 'name', mark: require('../../../assets/marks/1.svg') },
  { key: 'styles', mark: require('../../../assets/marks/2.svg') },
  { key: 'location', mark: require('../../../assets/marks/3.svg') },
  { key: 'garage', mark: require('../../../assets/marks/4.svg') },
] as const;

/** Says what is to come. */
export function SetupOverview({ onNext }: Pick<StepProps, 'onNext'>) {
  const text = 'client.onboarding.overview';
  return (
    <Wrapper>
      <Content>
        <CenteredColumn style={{ flex: 1 }}>
          <FullTach />
          <Title align="center">{I18n.t(`${text}.title`)}</Title>
          {rows.map(({ key, mark }) => (
            <Row key={key}>
              <Mark source={mark} />
              <Texts>
                <Subtitle color="blue2">{I18n.t(`${text}.steps.${key}.title`)}</Subtitle>
                <Detail>{I18n.t(`${text}.steps.${key}.subtitle`)}</Detail>
              </Texts>
            </Row>
          ))}
        </CenteredColumn>
      </Content>
      <Start>
        <NextButton title={I18n.t(`${text}.nextBtn`)} color={colors.white} onPress={onNext} />
      </Start>
    </Wrapper>
  );
}

const Row = styled(View)({ flexDirection: 'row', alignItems: 'center' });
const Mark = styled(Image)({ width: 40, height: 40, marginHorizontal: spacing(2) });
const Texts = styled(View)({ flex: 1, paddingRight: spacing(2) });
const Detail = styled(LabelSmall)({ fontSize: 16, lineHeight: 20 });
const Start = styled(CenteredRow)((theme) => ({
  paddingVertical: spacing(5),
  backgroundColor: theme.background,
}));
