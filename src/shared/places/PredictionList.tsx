import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Location, PlacePrediction } from '@/model/records';
import { IconRow } from '@/shared/components/IconRow';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { usePlaceDetails } from './usePlaceDetails';
import type { PlaceSearch } from './usePlacesAutocomplete';

interface PredictionListProps {
  search: PlaceSearch;
  typed: string;
  onSelect: (place: Location) => void;
  /** Shown after the places. */
  children?: ReactNode;
}

/** The results of a place search, or why there are none. There are only a handful, so the list isn't windowed. */
export function PredictionList({ search, typed, onSelect, children }: PredictionListProps) {
  const { select, selectedId } = usePlaceDetails(onSelect);
  return (
    // Dragging hides the keyboard, which covers the lower rows. A tap on a row selects it at once.
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      {search.data.map((place) => (
        <IconRow
          icon={IconNames['Map-pin']}
          key={place.place_id}
          name={nameOf(place)}
          query={typed}
          isBusy={place.place_id === selectedId}
          onPress={() => select({ placeId: place.place_id, humanized: place.description })}
        />
      ))}
      {search.loading && search.data.length === 0 && <ActivityIndicatorWithMargin />}
      {search.isNothingFound && (
        <NotFoundBanner message={I18n.t('client.emptyStates.loggedInUser.noSearchResults')} />
      )}
      {search.error !== undefined && <ResponseError error={search.error} onReload={search.retry} />}
      {children}
    </ScrollView>
  );
}

const nameOf = ({ formatted_address, description, name }: PlacePrediction) =>
  formatted_address ?? description ?? name ?? '';
