/*
 * Connects the draft of the rider's profile to its inputs and to the buttons in the header. An
 * input passes only its own field to `change`, and the new form comes back as the values shown.
 * The name and the bio also report whether they are valid, and saving is disabled while either is
 * not. Saving and closing are left to the hook, which also supplies the server's objection to a
 * name.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { FormFields, FormPage } from '@/shared/forms/FormPage';
import { InputLabel } from '@/shared/forms/formControls';
import { FormatFreeInput, Input } from '@/shared/forms/Input';
import { noPlace } from '@/shared/location/places';
import { useProfileFormHeader } from '@/shared/navigation/useFormHeader';
import { PlaceInput } from '@/shared/places/PlaceInput';
import { toYearsRiding } from '@/shared/profile/yearsRiding';
import { ProfilePhotoCarousel } from './ProfilePhotoCarousel';
import { useBioForm } from './useBioForm';

const labels = 'client.profileV2.labels';

/** The form for the rider's own profile. Photos are not part of it: each is saved as soon as it is picked. */
export function EditBio() {
  // The error belongs to the name now in the field: it goes when another one is typed, and returns
  // with the refused one. It doesn't disable saving, so the same name can be tried again.
  const { form, change, nameError, save, close } = useBioForm();
  const [isNameValid, setNameValid] = useState(true);
  const [isBioValid, setBioValid] = useState(true);

  useProfileFormHeader({
    title: I18n.t('client.profileV2.screenTitles.bio'),
    isDisabled: !isNameValid || !isBioValid,
    onSave: save,
    onClose: close,
  });

  // A cleared place arrives as undefined and is stored as `noPlace`. The years are kept as a
  // number: "12 or so" becomes 12, which the field then shows, and null shows as an empty field.
  return (
    <FormPage>
      <ProfilePhotoCarousel />
      <FormFields>
        <FormatFreeInput
          label={I18n.t(`${labels}.username`)}
          validator="username"
          value={form.username}
          errorMessage={nameError}
          onChangeText={(username) => change({ username })}
          onValidityChange={setNameValid}
        />
        <View>
          <InputLabel>{I18n.t(`${labels}.location`)}</InputLabel>
          <PlaceInput place={form.location} onChange={(location = noPlace) => change({ location })} />
        </View>
        <Input
          multiline
          numberOfLines={3}
          // High enough that the field doesn't scroll inside the scrolling page.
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
      </FormFields>
    </FormPage>
  );
}
