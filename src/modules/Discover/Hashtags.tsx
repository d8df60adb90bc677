/*
 * Connects a text field to the hashtag index and lists the hits, each of which opens its feed. The
 * same index serves both states: an empty text only changes the source that is reported with a
 * selection. The text lives in `useSearchText` and is passed down to the list as `query`. A
 * selection is reported three times, as an analytics event, as a search conversion and as an
 * action to the server, before the feed is pushed.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { IconRow } from '@/shared/components/IconRow';
import { ConnectedSearch } from '@/shared/search/ConnectedSearch';
import { HitList } from '@/shared/search/HitList';
import { SearchHeader } from '@/shared/search/SearchHeader';
import { useHits } from '@/shared/search/SearchScope';
import { StyledSearchWrap } from '@/shared/search/SearchWrap';
import { TAB_PICTURE_OVERHANG } from '@/shared/theme/sizes';
import { DiscoverTabs } from './discoverTabs';
import { NoResultsFound } from './NoResultsFound';
import { Line, Row } from './rows';
import { sendConversion, sourceIdOf } from './searchConversion';
import { useSearchText } from './useSearchText';

/** The search for hashtags. Before a search it shows the most used ones. */
export function Hashtags() {
  const { SEARCH_HASHTAG_INDEX } = useConfig();
  const { searchText, changeText, clear } = useSearchText(DiscoverTabs.HASHTAGS);
  return (
    <StyledSearchWrap indexName={SEARCH_HASHTAG_INDEX}>
      <SearchHeader
        placeholder={I18n.t('client.discoverTab.searchPlaceholder.hashtags')}
        value={searchText}
        onChange={changeText}
      />
      <ConnectedSearch>
        <HashtagHits query={searchText} noResultsComponent={<NoResultsFound onReset={clear} />} />
      </ConnectedSearch>
    </StyledSearchWrap>
  );
}

interface HashtagHitsProps {
  /**
   * Doesn't filter anything here, as the hits arrive already matched. It only tells a search
   * result from a suggestion when a row is opened.
   */
  query: string;
  noResultsComponent: ReactElement;
}

/**
 * A component of its own, because `useHits` reads from the search that `Hashtags` sets up around
 * it. Calling the hook in `Hashtags` itself would be outside that search.
 */
function HashtagHits({ query, noResultsComponent }: HashtagHitsProps) {
  const navigation = useNavigation();
  const hits = useHits<{ readonly hashtag: string }>();

  const open = (hashtag: string) => {
    // Worked out at the time of the press: with an empty text the hashtag counts as a suggestion,
    // with any text as a search result. The event and the action share this value, so the two can
    // be compared.
    const sourceId = sourceIdOf(query !== '');
    Analytics.logEvent(Prefixes.HASHTAG).select().sendWithParameters({ hashtag, sourceId });
    sendConversion({
      actionType: 'screen',
      actionDestination: SignedInRoutes.HashtagFeed,
      actionValue: hashtag,
    });
    // Only for statistics. Errors are logged already, and the feed opens in any case.
    createAction(ActionTypes.HASHTAG_SELECT, { hashtag, sourceId }).catch(() => {});
    // Pushes a new feed even if one is already in the stack, so going back returns to the screen
    // the rider came from. The action above isn't awaited and can't delay this.
    navigation.dispatch(StackActions.push(SignedInRoutes.HashtagFeed, { hashtag }));
  };
  return (
    <HitList
      data={hits}
      keyExtractor={({ objectID }) => objectID}
      renderItem={({ item: { hashtag } }) => (
        <Row>
          <IconRow icon={IconNames.Hashtag} name={hashtag} onPress={() => open(hashtag)} />
        </Row>
      )}
      ItemSeparatorComponent={Line}
      empty={noResultsComponent}
      onEndReachedThreshold={0.5}
      contentContainerStyle={{ paddingBottom: TAB_PICTURE_OVERHANG }}
    />
  );
}
