import { ScrollView, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Location } from '@/model/records';
import { horizontalScroll } from '@/platform/horizontalScroll';
import { Chip } from '@/shared/components/Chip';
import { TouchArea } from '@/shared/components/touchAreas';
import { ClearableInput } from '@/shared/forms/ClearableInput';
import { formatHumanizedLocation } from '@/shared/location/places';
import { spacing } from '@/shared/theme/sizes';
import { Label } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';
import { uniqueBy } from '@/shared/utilities/uniqueBy';

interface AddLocationProps {
  /** "Add Location" by default; an empty string hides the label. */
  label?: string;
  onOpenSelector: () => void;
  onSetLocation: (suggestion: Location) => void;
  suggestions?: readonly Location[];
}

interface SelectedLocationProps {
  location: Location | undefined;
  onRemoveLocation: () => void;
}

interface LocationSelectorProps extends AddLocationProps, SelectedLocationProps {
  /** Whether a place without a Google place id counts as none, as by default. */
  isPlaceIdRequired?: boolean;
}

/** A form's place field: shows the chosen place, or ways to choose one. */
export function LocationSelector(props: LocationSelectorProps) {
  const { isPlaceIdRequired = true, location, onRemoveLocation, ...add } = props;
  const isSelected = isPlaceIdRequired ? location?.googlePlaceId : location?.humanized;
  return isSelected ? (
    <SelectedLocation location={location} onRemoveLocation={onRemoveLocation} />
  ) : (
    <AddLocation {...add} />
  );
}

const SelectedLocation = ({ location, onRemoveLocation }: SelectedLocationProps) => (
  <ClearableInput
    accessibilityLabel={I18n.t('client.profileV2.labels.location')}
    readOnly
    // Nobody can scroll to the end of a long address here.
    multiline
    value={location?.humanized}
    onClear={onRemoveLocation}
  />
);

function AddLocation({ onOpenSelector, onSetLocation, suggestions = [], ...props }: AddLocationProps) {
  const { label = I18n.t('client.newsFeedTab.addLocationTitle') } = props;
  const chips = uniqueBy(suggestions, ({ googlePlaceId }) => googlePlaceId ?? '');
  return (
    <View>
      {label ? (
        <TouchArea accessibilityRole="button" onPress={onOpenSelector} style={{ alignSelf: 'flex-start' }}>
          <Label mb={0}>{label}</Label>
        </TouchArea>
      ) : null}
      <ScrollView
        {...horizontalScroll}
        keyboardShouldPersistTaps="always"
        style={{ marginHorizontal: -INSET }}
        contentContainerStyle={{ gap: spacing(1), paddingHorizontal: INSET }}
      >
        {chips.map((suggestion) => (
          <Chip
            key={suggestion.googlePlaceId ?? ''}
            label={formatHumanizedLocation(suggestion.humanized ?? '')}
            onPress={() => onSetLocation(suggestion)}
          />
        ))}
        <Chip
          icon={IconNames.Search}
          label={I18n.t('client.newsFeedTab.searchIconText')}
          accessibilityLabel={withName(
            I18n.t('client.newsFeedTab.searchIconText'),
            I18n.t('client.profileV2.labels.location'),
          )}
          onPress={onOpenSelector}
        />
      </ScrollView>
    </View>
  );
}

/** The side padding of forms. Chips that don't fit scroll up to the screen's edge. */
const INSET = spacing(2);
