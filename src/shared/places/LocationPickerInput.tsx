import { type ReactNode, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { Container } from '@/shared/components/layout';
import { ClearableInput } from '@/shared/forms/ClearableInput';
import { PredictionList } from './PredictionList';
import { usePlacesAutocomplete } from './usePlacesAutocomplete';

interface LocationPickerInputProps {
  setLocation: (place: Location) => void;
  /** Google's place types. */
  types?: string;
  autoFocus?: boolean;
  /** Shown at the field's right end. */
  children?: ReactNode;
}

/** A text field that suggests matching places. */
export function LocationPickerInput({
  setLocation,
  types = '(cities)',
  autoFocus = false,
  children,
}: LocationPickerInputProps) {
  const field = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const search = usePlacesAutocomplete({ value: text, type: types });
  return (
    <Container>
      <ClearableInput
        ref={field}
        container
        value={text}
        onChangeText={setText}
        placeholder={I18n.t('client.moreTab.editProfileScreen.locationEntryPlaceholder')}
        autoCorrect={false}
        autoComplete="off"
        returnKeyType="default"
        autoFocus={autoFocus}
        onClear={() => {
          setText('');
          field.current?.focus();
        }}
      >
        {children}
      </ClearableInput>
      <PredictionList search={search} typed={text} onSelect={setLocation} />
    </Container>
  );
}
