import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { ThemedKeyboardAwareScrollView } from '@/shared/components/themedContainers';
import { Fields, InputLabel } from '@/shared/forms/formControls';
import { FormatFreeInput, Input } from '@/shared/forms/Input';
import { useFormHeader } from '@/shared/navigation/useFormHeader';
import { LocationSelector } from '@/shared/places/LocationSelector';
import { LocationSelectorModal } from '@/shared/places/LocationSelectorModal';
import { toYearsRiding } from '@/shared/profile/yearsRiding';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { ProfilePhotoCarousel } from './ProfilePhotoCarousel';
import { useBioForm } from './useBioForm';

const labels = 'client.profileV2.labels';
const nowhere: Location = { humanized: '', remoteResource: {} };

/** The form for what riders say of themselves. Photos are not part of it: each is saved as soon as it is there. */
export function EditBio() {
  const { form, change, nameProblem, save, close } = useBioForm();
  const [isNameValid, setNameValid] = useState(true);
  const [isBioValid, setBioValid] = useState(true);
  const [isChoosingPlace, setChoosingPlace] = useState(false);

  useFormHeader({
    title: I18n.t('client.profileV2.screenTitles.bio'),
    isDisabled: !isNameValid || !isBioValid,
    isSaving: false,
    onSave: save,
    onClose: close,
  });

  function choosePlace(location: Location) {
    setChoosingPlace(false);
    change({ location });
  }

  return (
    <Page keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: spacing(4) }}>
      <ProfilePhotoCarousel />
      <Form>
        <Fields>
          <FormatFreeInput
            label={I18n.t(`${labels}.username`)}
            validator="username"
            value={form.username}
            errorMessage={nameProblem}
            onChangeText={(username) => change({ username })}
            onValidityChange={setNameValid}
          />
        </Fields>
        <Place>
          <InputLabel>{I18n.t(`${labels}.location`)}</InputLabel>
          <LocationSelector
            label=""
            isPlaceIdRequired={false}
            location={form.location}
            onOpenSelector={() => setChoosingPlace(true)}
            onSetLocation={choosePlace}
            onRemoveLocation={() => change({ location: nowhere })}
          />
        </Place>
        <Fields>
          <Input
            multiline
            numberOfLines={3}
            // The page scrolls already.
            maxLines={50}
            label={I18n.t(`${labels}.bio`)}
            validator="bio"
            value={form.bio}
            onValidityChange={setBioValid}
            onChangeText={(bio) => change({ bio })}
          />
          <Input
            keyboardType="number-pad"
            label={I18n.t(`${labels}.yearsRiding`)}
            value={form.yearsRiding?.toString() ?? ''}
            onChangeText={(text) => change({ yearsRiding: toYearsRiding(text) })}
          />
        </Fields>
      </Form>
      <LocationSelectorModal
        types="establishment|geocode"
        isVisible={isChoosingPlace}
        onSet={choosePlace}
        onClose={() => setChoosingPlace(false)}
      />
    </Page>
  );
}

const Page = styled(ThemedKeyboardAwareScrollView)({ flex: 1 });
const Form = styled(View)({ paddingHorizontal: spacing(2) });
const Place = styled(View)({ marginBottom: spacing(4) });
