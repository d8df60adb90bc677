import { ImageBackground } from 'expo-image';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { NextButton, SkipButton } from '@/shared/wayIn/buttons';
import { NextBackFooter } from '@/shared/wayIn/footers';
import { TachHeader } from '@/shared/wayIn/headers';
import { Subtitle, Title, Wrapper } from '@/shared/wayIn/layout';
import type { StepProps } from '../stepProps';

const text = 'client.onboarding.garage.index';

export function GarageIntro({ onSkip, onNext }: Pick<StepProps, 'onSkip' | 'onNext'>) {
  return (
    <Wrapper>
      <TachHeader progress={5} />
      <Picture source={require('../../../../assets/onboarding/garage.webp')} contentPosition="bottom">
        <Texts>
          <Title align="center">{I18n.t(`${text}.title`)}</Title>
          <Subtitle align="center">
            {[I18n.t(`${text}.subtitle1`), I18n.t(`${text}.subtitle2`)].join('\n')}
          </Subtitle>
        </Texts>
      </Picture>
      <NextBackFooter
        BackButtonComponent={<SkipButton onPress={onSkip} />}
        NextButtonComponent={<NextButton title={I18n.t(`${text}.nextBtn`)} onPress={onNext} />}
      />
    </Wrapper>
  );
}

const Picture = styled(ImageBackground)({ flex: 1, justifyContent: 'flex-end' });
const Texts = styled(View)({ paddingBottom: spacing(5), paddingHorizontal: spacing(2) });
