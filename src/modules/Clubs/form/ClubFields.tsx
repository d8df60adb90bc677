import { useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { Fields, InputLabel } from '@/shared/forms/formControls';
import { Input } from '@/shared/forms/Input';
import { LocationSelector } from '@/shared/places/LocationSelector';
import { LocationSelectorModal } from '@/shared/places/LocationSelectorModal';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';
import type { ClubForm } from '../commands';
import { ClubRules } from './ClubRules';
import { ClubTypePicker } from './ClubTypePicker';
import { noPlace } from './clubForm';
import { RidingStylesPicker } from './RidingStylesPicker';

export interface ClubFieldsProps {
  club: ClubForm;
  onChange: (changes: Partial<ClubForm>) => void;
}

const texts = 'client.clubs.addEditClubScreen.form';

/** All that can be said about a club. */
export function ClubFields({ club, onChange }: ClubFieldsProps) {
  const description = useRef<TextInput>(null);
  const textField = (name: 'name' | 'description' | 'rules') => ({
    label: I18n.t(`${texts}.${name}`),
    placeholder: I18n.t(`${texts}.${name}`),
    value: club[name],
    onChangeText: (text: string) => onChange({ [name]: text }),
  });
  return (
    <>
      <Heading role="heading">{I18n.t(`${texts}.basicDetailsTitle`)}</Heading>
      <Fields>
        <Input
          {...textField('name')}
          label={`${I18n.t(`${texts}.name`)}*`}
          validator="required"
          enterKeyHint="next"
          submitBehavior="submit"
          onSubmitEditing={() => description.current?.focus()}
        />
        <Input {...textField('description')} ref={description} multiline numberOfLines={4} />
      </Fields>
      <PlaceField place={club.location} onChange={(location) => onChange({ location })} />
      <ClubRules club={club} onChange={onChange} />

      <Heading role="heading">{I18n.t(`${texts}.additionalDetailsTitle`)}</Heading>
      <Fields>
        <Input {...textField('rules')} multiline numberOfLines={4} />
        <ClubTypePicker chosen={club.groupType} onChange={(groupType) => onChange({ groupType })} />
        <RidingStylesPicker
          chosen={club.ridingStyles}
          onChange={(ridingStyles) => onChange({ ridingStyles })}
        />
      </Fields>
    </>
  );
}

interface PlaceFieldProps {
  place: Location;
  onChange: (place: Location) => void;
}

function PlaceField({ place, onChange }: PlaceFieldProps) {
  const [isChoosing, setChoosing] = useState(false);
  function choose(chosen: Location) {
    setChoosing(false);
    onChange(chosen);
  }
  return (
    <View>
      <InputLabel>{I18n.t(`${texts}.location`)}</InputLabel>
      <LocationSelector
        label=""
        location={place}
        isPlaceIdRequired={false}
        onOpenSelector={() => setChoosing(true)}
        onSetLocation={choose}
        onRemoveLocation={() => onChange(noPlace)}
      />
      <LocationSelectorModal
        isVisible={isChoosing}
        types="establishment|geocode"
        onSet={choose}
        onClose={() => setChoosing(false)}
      />
    </View>
  );
}

const Heading = styled(Title4)({ marginBottom: spacing(2) });
