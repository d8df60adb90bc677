import type { ComponentType, ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { I18n } from '@/localization';
import type { PlacePrediction } from '@/model/records';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { type PlaceChoice, placeById } from './usePlaceChoice';
import type { PlaceSearch } from './usePlacesAutocomplete';

export interface PredictionRowProps {
  name: string;
  /** While the place's details are loading. */
  isBusy?: boolean;
  isLast?: boolean;
  onPress: () => void;
}

interface PredictionListProps {
  search: PlaceSearch;
  /** Draws one place. */
  Row: ComponentType<PredictionRowProps>;
  choice: PlaceChoice;
  /** Shown after the places. */
  children?: ReactNode;
}

/** The results of a place search, or why there are none. There are only a handful, so the list isn't windowed. */
export function PredictionList({ search, Row, choice, children }: PredictionListProps) {
  return (
    // Dragging hides the keyboard, which covers the lower rows. A tap on a row selects it at once.
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      {search.data.map((place, index) => (
        <Row
          key={place.place_id}
          name={nameOf(place)}
          isBusy={place.place_id === choice.pendingId}
          isLast={index === search.data.length - 1}
          onPress={() => choice.choose(placeById(place.place_id, place.description))}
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
