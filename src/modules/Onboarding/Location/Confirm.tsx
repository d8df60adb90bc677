import { I18n } from '@/localization';
import type { Location, Profile } from '@/model/records';
import { DarkSkewedButton } from '@/shared/components/SkewedButton';
import { NextButton } from '@/shared/onboarding/buttons';
import { NextBackFooter } from '@/shared/onboarding/footers';
import { TextHeader } from '@/shared/onboarding/headers';
import { Subtext, Subtitle, Wrapper } from '@/shared/onboarding/layout';
import { BodyLarge } from '@/shared/typography';
import { MapBackground } from './MapBackground';

interface ConfirmProps {
  location: Location;
  profile: Profile;
  disabled: boolean;
  onBack: () => void;
  onConfirm: () => void;
}

const texts = 'client.onboarding.location.confirm';

/** Asks the rider to confirm the chosen place before it is saved. */
export function Confirm({ location, profile, disabled, onBack, onConfirm }: ConfirmProps) {
  return (
    <Wrapper>
      <TextHeader text={I18n.t(`${texts}.header`)} onBack={onBack} />
      <MapBackground profile={profile} pinWidth={98} pinTop={30}>
        <Subtitle align="center" style={{ fontSize: 16 }}>
          {I18n.t(`${texts}.subtitle`)}
        </Subtitle>
        <BodyLarge align="center" color="blue">
          {location.humanized}
        </BodyLarge>
        <Subtext align="center">{I18n.t(`${texts}.subtext`)}</Subtext>
      </MapBackground>
      <NextBackFooter
        BackButtonComponent={<DarkSkewedButton title={I18n.t(`${texts}.backBtn`)} onPress={onBack} />}
        NextButtonComponent={
          <NextButton title={I18n.t(`${texts}.nextBtn`)} disabled={disabled} onPress={onConfirm} />
        }
      />
    </Wrapper>
  );
}
