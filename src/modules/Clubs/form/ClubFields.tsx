/*
 * Draws a club's fields as controlled inputs. Each value comes from `club`, and each edit leaves
 * through `onChange` as a partial record with only the changed field, which the parent merges into
 * the whole. The pickers and the privacy fields follow the same contract, so the only state kept
 * here is whether the name was touched.
 */
import { type PropsWithChildren, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { I18n } from '@/localization';
import { InputLabel } from '@/shared/forms/formControls';
import { Input } from '@/shared/forms/Input';
import { noPlace } from '@/shared/location/places';
import { PlaceInput } from '@/shared/places/PlaceInput';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';
import { ClubPrivacyFields } from './ClubPrivacyFields';
import { ClubTypePicker } from './ClubTypePicker';
import type { ClubFieldsProps } from './clubForm';
import { RidingStylesPicker } from './RidingStylesPicker';

const texts = 'client.clubs.addEditClubScreen.form';

/** All fields of a club's form. The children are its banner. */
export function ClubFields({ club, onChange, children }: ClubFieldsProps & PropsWithChildren) {
  // Keeps a form that was just opened free of errors. Typing "A" and deleting it sets this, and
  // the empty name is then reported.
  const [isNameTouched, setNameTouched] = useState(false);
  const description = useRef<TextInput>(null);
  // The name is both the field's key in the club and the last part of its translation key, so the
  // two must stay equal.
  const textField = (name: 'name' | 'description' | 'rules') => ({
    label: I18n.t(`${texts}.${name}`),
    placeholder: I18n.t(`${texts}.${name}`),
    value: club[name],
    onChangeText: (text: string) => onChange({ [name]: text }),
  });
  return (
    <>
      <Heading role="heading">{I18n.t(`${texts}.basicDetailsTitle`)}</Heading>
      <Input
        {...textField('name')}
        label={`${I18n.t(`${texts}.name`)}*`}
        onChangeText={(name) => {
          // This handler stands after the spread and so replaces the one from `textField`. It has
          // to pass on the change itself.
          setNameTouched(true);
          onChange({ name });
        }}
        errorMessage={
          isNameTouched && !club.name ? I18n.t('client.components.formInput.invalidProductField') : undefined
        }
        enterKeyHint="next"
        submitBehavior="submit"
        onSubmitEditing={() => description.current?.focus()}
      />
      <Input {...textField('description')} ref={description} multiline numberOfLines={4} />
      {children}
      <View>
        <InputLabel>{I18n.t(`${texts}.location`)}</InputLabel>
        <PlaceInput place={club.location} onChange={(location = noPlace) => onChange({ location })} />
      </View>
      <ClubPrivacyFields club={club} onChange={onChange} />

      <Heading role="heading">{I18n.t(`${texts}.additionalDetailsTitle`)}</Heading>
      <Input {...textField('rules')} multiline numberOfLines={4} />
      <ClubTypePicker selected={club.groupType} onChange={(groupType) => onChange({ groupType })} />
      <RidingStylesPicker
        selected={club.ridingStyles}
        onChange={(ridingStyles) => onChange({ ridingStyles })}
      />
    </>
  );
}

const Heading = styled(Title4)({ marginBottom: 0 });
