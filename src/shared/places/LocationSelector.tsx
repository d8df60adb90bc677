import { ScrollView, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Location } from '@/model/records';
import { TouchArea } from '@/shared/components/touchAreas';
import { ClearableInput } from '@/shared/forms/ClearableInput';
import { Icon } from '@/shared/icons/Icon';
import { formatHumanizedLocation } from '@/shared/location/position';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Label } from '@/shared/typography';

interface AddLocationProps {
  /** "Add Location" without one, nothing when it is empty. */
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
  /** Without it a name is enough to count as a place. */
  isPlaceIdRequired?: boolean;
}

/** The place in a form: the chosen one, or ways to choose one. */
export function LocationSelector(props: LocationSelectorProps) {
  const { isPlaceIdRequired = true, location, onRemoveLocation, ...add } = props;
  const isChosen = isPlaceIdRequired ? location?.googlePlaceId : location?.humanized;
  return isChosen ? (
    <SelectedLocation location={location} onRemoveLocation={onRemoveLocation} />
  ) : (
    <AddLocation {...add} />
  );
}

const SelectedLocation = ({ location, onRemoveLocation }: SelectedLocationProps) => (
  <ClearableInput
    accessibilityLabel={I18n.t('client.profileV2.labels.location')}
    readOnly
    value={location?.humanized}
    onClear={onRemoveLocation}
  />
);

function AddLocation({ onOpenSelector, onSetLocation, suggestions = [], ...props }: AddLocationProps) {
  const { label = I18n.t('client.newsFeedTab.addLocationTitle') } = props;
  const chips = suggestions.filter(
    ({ googlePlaceId }, index) =>
      index === suggestions.findIndex((earlier) => earlier.googlePlaceId === googlePlaceId),
  );
  return (
    <View>
      {label ? (
        <TouchArea accessibilityRole="button" onPress={onOpenSelector}>
          <Label mb={0}>{label}</Label>
        </TouchArea>
      ) : null}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={{ gap: spacing(1) }}
      >
        {chips.map((suggestion) => (
          <TouchArea
            key={suggestion.googlePlaceId ?? ''}
            accessibilityRole="button"
            onPress={() => onSetLocation(suggestion)}
          >
            <Chip>
              <ChipText>
                <LocationName name={suggestion.humanized} />
              </ChipText>
            </Chip>
          </TouchArea>
        ))}
        <TouchArea accessibilityRole="button" onPress={onOpenSelector}>
          <Chip>
            <Icon name={IconNames.Search} size={22} color={colors.white} />
            <ChipText>{I18n.t('client.newsFeedTab.searchIconText')}</ChipText>
          </Chip>
        </TouchArea>
      </ScrollView>
    </View>
  );
}

export const LocationName = ({ name }: { name?: string }) => formatHumanizedLocation(name ?? '');

const Chip = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  minHeight: 32,
  paddingVertical: spacing(0.5),
  paddingHorizontal: spacing(1),
  borderRadius: 3,
  backgroundColor: colors.gray6,
});
const ChipText = styled(BodySmall)({ marginBottom: 0, color: colors.white });
