/*
 * The onboarding step in which the rider enters the details of a bike. The bike belongs to the
 * parent: `BikeSelector` receives it through `details` and reports changes through `onChange`,
 * while this component keeps only whether the input is valid.
 */
import { useState } from 'react';
import { I18n } from '@/localization';
import type { Bike } from '@/model/records';
import { BikeSelector } from '@/modules/Garage/BikeSelector';
import { NextButton, SkipButton } from '@/shared/onboarding/buttons';
import { NextBackFooter } from '@/shared/onboarding/footers';
import { TextHeader } from '@/shared/onboarding/headers';
import { Content, Wrapper } from '@/shared/onboarding/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface Props {
  details: Bike;
  /**
   * Passes a function of the previous bike instead of a finished one, so that successive changes
   * can build on each other.
   */
  onChange: (change: (previous: Bike) => Bike) => void;
  onBack: () => void;
  onNext: () => void;
}

const texts = 'client.onboarding.garage.setupDetails';

export function BikeDetails({ details, onChange, onBack, onNext }: Props) {
  // Starts as `false`, so the next button stays disabled until `BikeSelector` reports valid
  // details.
  const [isValid, setValid] = useState(false);
  return (
    <Wrapper>
      <TextHeader text={I18n.t(`${texts}.header`)} onBack={onBack} />
      <Form>
        <BikeSelector bike={details} setBike={onChange} onValidate={setValid} />
      </Form>
      <NextBackFooter
        BackButtonComponent={<SkipButton title={I18n.t(`${texts}.skipBtn`)} onPress={onBack} />}
        NextButtonComponent={<NextButton disabled={!isValid} onPress={onNext} />}
      />
    </Wrapper>
  );
}

const Form = styled(Content)((theme) => ({
  justifyContent: 'center',
  paddingTop: spacing(1.5),
  paddingHorizontal: spacing(2),
  backgroundColor: theme.rowBackground,
}));
