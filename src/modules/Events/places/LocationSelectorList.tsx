import { useRef } from 'react';
import { Keyboard, type TextInput, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Location } from '@/model/records';
import { IconRow } from '@/shared/components/IconRow';
import { ClearableInput } from '@/shared/forms/ClearableInput';
import { BackButton } from '@/shared/navigation/BackButton';
import { HeaderFrame } from '@/shared/navigation/HeaderFrame';
import { PredictionList } from '@/shared/places/PredictionList';
import { usePlacesAutocomplete } from '@/shared/places/usePlacesAutocomplete';
import { styled } from '@/shared/theme/styled';
import { useConditionedValue } from './useConditionedValue';

export const HEADER_HEIGHT = 130;

interface LocationSelectorListProps {
  value: string;
  setValue: (text: string) => void;
  onCloseSelector: () => void;
  setLocation: (place: Location) => void;
  /** While the map is visible, only the header is shown, with the address at the pin. */
  isMapVisible: boolean;
  onUseMap: (isMapVisible: boolean) => void;
}

/** The search of `LocationSelectorOverlay`. */
export function LocationSelectorList({
  value,
  setValue,
  isMapVisible,
  onUseMap,
  ...props
}: LocationSelectorListProps) {
  const field = useRef<TextInput>(null);
  // The text is the pin's address while the map is visible: don't search for it.
  const typed = useConditionedValue(value, !isMapVisible);
  const search = usePlacesAutocomplete({ value: typed });

  return (
    <>
      <Header>
        <HeaderFrame
          title={I18n.t('client.newsFeedTab.locationSelectorListTitle')}
          left={<BackButton onPress={props.onCloseSelector} />}
        />
        <ClearableInput
          ref={field}
          autoFocus
          container
          value={value}
          onChangeText={setValue}
          onClear={() => {
            setValue('');
            field.current?.focus();
          }}
          onFocus={() => onUseMap(false)}
          placeholder={I18n.t('client.newsFeedTab.locationSelectorPlaceholder')}
          autoCapitalize="none"
          autoCorrect={false}
        />
      </Header>
      {!isMapVisible && (
        <PredictionList search={search} typed={typed} onSelect={props.setLocation}>
          <IconRow
            icon={IconNames.Map}
            name={I18n.t('client.newsFeedTab.locationSelectorOnMapBtn')}
            onPress={() => {
              Keyboard.dismiss();
              onUseMap(true);
              setValue('');
            }}
          />
        </PredictionList>
      )}
    </>
  );
}

const Header = styled(View)((theme) => ({
  height: HEADER_HEIGHT,
  backgroundColor: theme.deepBackground,
}));
