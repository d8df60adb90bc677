/*
 * Searches for places in two sources at once: the app's own index, queried around the rider's
 * coordinates, and a places autocomplete for the typed text. `mergePlaces` joins both into the one
 * list that is shown, so a row looks and opens the same whichever source it came from. The text
 * from `useSearchText` drives the field, the autocomplete and the merging. Opening a place reports
 * it and then pushes its feed.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { IconRow } from '@/shared/components/IconRow';
import { usePlacesAutocomplete } from '@/shared/places/usePlacesAutocomplete';
import { ConnectedSearch } from '@/shared/search/ConnectedSearch';
import { GeoSearch } from '@/shared/search/GeoSearch';
import { HitList } from '@/shared/search/HitList';
import { SearchHeader } from '@/shared/search/SearchHeader';
import { useHits } from '@/shared/search/SearchScope';
import { SearchWrapper } from '@/shared/search/SearchWrap';
import { TAB_PICTURE_OVERHANG } from '@/shared/theme/sizes';
import { DiscoverTabs } from './discoverTabs';
import { type FoundPlace, mergePlaces, type PlaceHit } from './mergePlaces';
import { NoResultsFound } from './NoResultsFound';
import { Line, Row } from './rows';
import { sendConversion, sourceIdOf } from './searchConversion';
import { useSearchText } from './useSearchText';
import { useUserCoordinates } from './useUserCoordinates';

/** The search for places. Before a search it shows places near the rider that have posts. */
export function Locations() {
  // `useUserCoordinates` is called inside the JSX below but is a hook all the same, so that part
  // must not become conditional.
  const { SEARCH_PLACES_GEO_INDEX } = useConfig();
  const { searchText, changeText, clear } = useSearchText(DiscoverTabs.LOCATIONS);
  return (
    <SearchWrapper>
      <GeoSearch indexName={SEARCH_PLACES_GEO_INDEX} _geoloc={useUserCoordinates()}>
        <SearchHeader
          placeholder={I18n.t('client.discoverTab.searchPlaceholder.locations')}
          value={searchText}
          onChange={changeText}
        />
        <ConnectedSearch>
          <LocationHits query={searchText} noResultsComponent={<NoResultsFound onReset={clear} />} />
        </ConnectedSearch>
      </GeoSearch>
    </SearchWrapper>
  );
}

interface LocationHitsProps {
  /**
   * Used for the autocomplete, for the merging, and to tell a search result from a suggestion when
   * a place is opened.
   */
  query: string;
  noResultsComponent: ReactElement;
}

/**
 * Has to be rendered inside `GeoSearch`, as `useHits` takes its places from the search around it.
 */
function LocationHits({ query, noResultsComponent }: LocationHitsProps) {
  const navigation = useNavigation();
  const hits = useHits<PlaceHit>();
  const search = usePlacesAutocomplete({ value: query });
  // Computed again on each render, so the list grows when the autocomplete answers after the index
  // or the other way round.
  const places = mergePlaces(hits, search.data, query);

  // `googlePlaceId` identifies a place throughout: it is the row's key, the id in the analytics
  // event and the `locationId` of the feed. Merged places therefore need distinct ids, or two rows
  // would share a key.
  const open = ({ googlePlaceId, humanized }: FoundPlace) => {
    Analytics.logEvent(Prefixes.LOCATION)
      .select()
      .sendWithParameters({ placeId: googlePlaceId, sourceId: sourceIdOf(query !== '') });
    // The conversion carries the readable name, whereas the analytics event above carries the id.
    // Reports on the two can't be joined by that value alone.
    sendConversion({
      actionType: 'screen',
      actionDestination: SignedInRoutes.LocationFeed,
      actionValue: humanized,
    });
    // The name travels with the id, so the feed has it without a request. Pushing opens another
    // feed on top of one that is already in the stack.
    navigation.dispatch(
      StackActions.push(SignedInRoutes.LocationFeed, { locationId: googlePlaceId, humanized }),
    );
  };
  return (
    <HitList
      data={places}
      // Loads no further pages, whose places would be inserted between the rows on the screen.
      additionalSearch={search}
      keyExtractor={({ googlePlaceId }) => googlePlaceId}
      renderItem={({ item }) => (
        <Row>
          <IconRow icon={IconNames['Map-pin']} name={item.humanized} onPress={() => open(item)} />
        </Row>
      )}
      ItemSeparatorComponent={Line}
      empty={noResultsComponent}
      contentContainerStyle={{ paddingBottom: TAB_PICTURE_OVERHANG }}
    />
  );
}
