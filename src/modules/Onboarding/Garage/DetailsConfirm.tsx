import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Bike } from '@/model/records';
import type { PickedMedia } from '@/platform/mediaPicker';
import { Lockable } from '@/shared/forms/Lockable';
import { NextButton } from '@/shared/onboarding/buttons';
import { NextBackFooter } from '@/shared/onboarding/footers';
import { TextHeader } from '@/shared/onboarding/headers';
import { Wrapper } from '@/shared/onboarding/layout';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, OverpassLight } from '@/shared/typography';
import { ScrollingContent } from '../ScrollingContent';
import { BikePicker } from './BikePicker';

interface Props {
  details: Bike;
  images: readonly PickedMedia[];
  onChangeImage: (images: readonly PickedMedia[]) => void;
  /** Whether a photo is being chosen or processed. */
  isPicking: boolean;
  setPicking: (isPicking: boolean) => void;
  onBack: () => void;
  onNext: () => void;
  isSaving: boolean;
}

const texts = 'client.onboarding.garage.confirmDetails';
const fields = ['year', 'make', 'model', 'nickname'] as const;

/** Shows the bike's details before it is saved, and lets the rider add a photo. */
export function DetailsConfirm({
  details,
  images,
  onChangeImage,
  isPicking,
  setPicking,
  onBack,
  onNext,
  isSaving,
}: Props) {
  return (
    <Wrapper>
      <TextHeader text={I18n.t(`${texts}.header`)} onBack={onBack} />
      <ScrollingContent>
        <Lockable isLocked={isSaving}>
          <BikePicker image={images[0]} onSelectImage={onChangeImage} setLoading={setPicking} />
        </Lockable>
        <Rows>
          {fields.map((field) => (
            <Row key={field}>
              <Label color="blue2">{I18n.t(`${texts}.${field}.label`)}</Label>
              <Value numberOfLines={1}>{details[field]}</Value>
            </Row>
          ))}
        </Rows>
      </ScrollingContent>
      <NextBackFooter
        NextButtonComponent={
          <NextButton title={I18n.t(`${texts}.nextBtn`)} disabled={isSaving || isPicking} onPress={onNext} />
        }
      />
    </Wrapper>
  );
}

const Rows = styled(View)({ paddingVertical: spacing(2), paddingRight: spacing(2) });
const Row = styled(View)({ flexDirection: 'row', alignItems: 'center', gap: spacing(2), minHeight: 36 });
const Label = styled(Body)({ width: 120, textAlign: 'right', textTransform: 'uppercase', marginBottom: 0 });
const Value = styled(OverpassLight)((theme) => ({
  flex: 1,
  fontSize: 24,
  lineHeight: 36,
  textTransform: 'uppercase',
  color: theme.textNegativeHighContrast,
}));
