import { I18n } from '@/localization';
import { NextButton, SkipButton } from '@/shared/onboarding/buttons';
import { NextBackFooter } from '@/shared/onboarding/footers';
import { TachHeader } from '@/shared/onboarding/headers';
import { Subtext, Subtitle, Title, Wrapper } from '@/shared/onboarding/layout';
import type { StepProps } from '../stepProps';
import { MapBackground } from './MapBackground';

const texts = 'client.onboarding.location.index';

/** Introduces the step: says what the rider's area is used for. */
export function Index({ onNext, onSkip, profile }: StepProps) {
  return (
    <Wrapper>
      <TachHeader progress={4} />
      <MapBackground profile={profile} pinWidth={140} pinTop={40}>
        <Title align="center">{I18n.t(`${texts}.title`)}</Title>
        <Subtitle align="center">
          {[I18n.t(`${texts}.subtitle1`), I18n.t(`${texts}.subtitle2`)].join('\n')}
        </Subtitle>
        <Subtext align="center">{I18n.t(`${texts}.subtext`)}</Subtext>
      </MapBackground>
      <NextBackFooter
        BackButtonComponent={<SkipButton onPress={onSkip} />}
        NextButtonComponent={<NextButton onPress={onNext} />}
      />
    </Wrapper>
  );
}
