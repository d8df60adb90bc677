/*
 * Shows a header with a search field and, below it, place predictions or nothing while the map is
 * in use. The parent owns both the text and the map mode. Typing goes through `setValue` and
 * returns as `value`, which feeds the search; the row for the map turns map mode on, and focusing
 * the field turns it off.
 */
import { useRef } from 'react';
import { Keyboard, type TextInput, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { IconRow } from '@/shared/components/IconRow';
import { ClearableInput } from '@/shared/forms/ClearableInput';
import { BackButton } from '@/shared/navigation/BackButton';
import { NAVIGATION_HEADER_HEIGHT } from '@/shared/navigation/HeaderFrame';
import { PredictionList, type PredictionRowProps } from '@/shared/places/PredictionList';
import type { PlaceChoice } from '@/shared/places/usePlaceChoice';
import { usePlacesAutocomplete } from '@/shared/places/usePlacesAutocomplete';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';
import { useConditionedValue } from './useConditionedValue';

/**
 * Includes the title row of `NAVIGATION_HEADER_HEIGHT`; the field has to fit into the rest.
 */
export const HEADER_HEIGHT = 130;

interface LocationSelectorListProps {
  /**
   * Either what the rider typed or, in map mode, the address at the pin.
   */
  value: string;
  setValue: (text: string) => void;
  onCloseSelector: () => void;
  choice: PlaceChoice;
  /** While the map is visible, only the header is shown, with the address at the pin. */
  isMapVisible: boolean;
  /**
   * Also called with false when the field takes focus on opening.
   */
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
  // Runs in map mode too, since hooks can't be conditional; only the list of results is left out.
  const search = usePlacesAutocomplete({ value: typed, type: 'establishment|geocode' });

  return (
    <>
      <Header>
        <TitleRow>
          <BackButton onPress={props.onCloseSelector} />
          <Title role="heading" numberOfLines={1} maxFontSizeMultiplier={BAR_TEXT_LIMIT}>
            {I18n.t('client.newsFeedTab.locationSelectorListTitle')}
          </Title>
        </TitleRow>
        <ClearableInput
          ref={field}
          autoFocus
          container
          value={value}
          onChangeText={setValue}
          onClear={() => {
            setValue('');
            // Clearing the address in map mode therefore also leaves the map, through `onFocus`.
            field.current?.focus();
          }}
          onFocus={() => onUseMap(false)}
          placeholder={I18n.t('client.newsFeedTab.locationSelectorPlaceholder')}
          autoCapitalize="none"
          autoCorrect={false}
        />
      </Header>
      {!isMapVisible && (
        <PredictionList search={search} Row={PlaceRow} choice={props.choice}>
          <PlaceRow
            name={I18n.t('client.newsFeedTab.locationSelectorOnMapBtn')}
            onPress={() => {
              // Takes the focus from the field. If it kept it, a later tap on it would not fire
              // `onFocus`, which is the way back to the search.
              Keyboard.dismiss();
              onUseMap(true);
              // Removes the search text, as the field is for the pin's address from here on.
              setValue('');
            }}
          />
        </PredictionList>
      )}
    </>
  );
}

/**
 * Serves the predictions and the entry for the map alike, so both look the same.
 */
const PlaceRow = ({ name, isBusy, onPress }: PredictionRowProps) => (
  <View style={{ paddingHorizontal: spacing(2) }}>
    <IconRow icon={IconNames['Map-pin']} name={name} isBusy={isBusy} onPress={onPress} />
  </View>
);

const Header = styled(View)((theme) => ({
  height: HEADER_HEIGHT,
  backgroundColor: theme.deepBackground,
}));
const TitleRow = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  height: NAVIGATION_HEADER_HEIGHT,
  paddingRight: spacing(2),
});
/**
 * Takes the width beside the back button, so a long title is cut off there instead of overflowing.
 */
const Title = styled(Title4)({ flex: 1 });
