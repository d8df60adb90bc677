import { ImageBackground } from 'expo-image';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { NextButton, SkipButton } from '@/shared/onboarding/buttons';
import { NextBackFooter } from '@/shared/onboarding/footers';
import { TachHeader } from '@/shared/onboarding/headers';
import { Subtitle, Title, Wrapper } from '@/shared/onboarding/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import type { StepProps } from '../stepProps';

const texts = 'client.onboarding.garage.index';

export function GarageIntro({ onSkip, onNext }: Pick<StepProps, 'onSkip' | 'onNext'>) {
  return (
    <Wrapper>
      <TachHeader progress={5} />
      <Picture source={require('../../../../assets/onboarding/garage.webp')} contentPosition="bottom">
        <Texts>
          <Title align="center">{I18n.t(`${texts}.title`)}</Title>
          <Subtitle align="center">
            {[I18n.t(`${texts}.subtitle1`), I18n.t(`${texts}.subtitle2`)].join('\n')}
          </Subtitle>
        </Texts>
      </Picture>
      <NextBackFooter
        BackButtonComponent={<SkipButton onPress={onSkip} />}
        NextButtonComponent={<NextButton title={I18n.t(`${texts}.nextBtn`)} onPress={onNext} />}
      />
    </Wrapper>
  );
}

const Picture = styled(ImageBackground)({ flex: 1, justifyContent: 'flex-end' });
const Texts = styled(View)({ paddingBottom: spacing(5), paddingHorizontal: spacing(2) });
