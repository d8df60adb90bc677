/*
 * Connects a text field and a filter for riding styles to a list of riders. The text comes from
 * `useSearchText` and the filter is held here; together they decide which of two indexes is
 * queried. Changing either one renders the wrapper again with the matching index, and
 * `AccountHits` shows what it finds. The reset link in the empty state clears both, which leads
 * back to the suggestions.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TooltipKeys } from '@/model/guidance';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { Accordian } from '@/shared/components/Accordian';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { getUsersCoordsFromProfile } from '@/shared/location/places';
import { FilterBlockedProfiles } from '@/shared/profile/blocked/FilterBlockedProfiles';
import { ConnectedSearch } from '@/shared/search/ConnectedSearch';
import { latLngConfigProp } from '@/shared/search/GeoSearch';
import { SearchHeader } from '@/shared/search/SearchHeader';
import { SearchSettings } from '@/shared/search/SearchScope';
import { StyledSearchWrap } from '@/shared/search/SearchWrap';
import { sendRefinementAnalytic } from '@/shared/search/searchAnalytics';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useAppSelector } from '@/store/hooks';
import { AccountHits } from './AccountHits';
import { DiscoverTabs } from './discoverTabs';
import { NoResultsFound } from './NoResultsFound';
import { RefinementsPanel, type RiderFilter } from './RefinementsPanel';
import { useSearchText } from './useSearchText';

/** The search for riders. Before a search it suggests riders near the rider's home. */
export function AccountsV2() {
  const { SEARCH_RIDERS_INDEX, SEARCH_SUGGESTED_RIDERS_INDEX } = useConfig();
  // Undefined means that no filter is active. The index, the dot on the toggle and the reset all
  // depend on this, so "no filter" must not be stored as some other value.
  const [refinements, setRefinements] = useState<RiderFilter>();
  const { searchText, changeText, clear } = useSearchText(DiscoverTabs.ACCOUNTS, refinements);
  // The location from the profile, not the phone's current position. It is used while the text is
  // empty, even if a filter is set; without coordinates the settings get an empty object instead.
  const home = useAppSelector(({ myProfile }) => myProfile.location);

  // Either one is enough: no text with a filter chosen queries the riders index, and so does a
  // text without a filter. Only when both are absent is the index of suggestions used.
  const isSearch = searchText !== '' || refinements !== undefined;
  return (
    <StyledSearchWrap indexName={isSearch ? SEARCH_RIDERS_INDEX : SEARCH_SUGGESTED_RIDERS_INDEX}>
      <FilterBlockedProfiles />
      {searchText === '' && <SearchSettings {...latLngConfigProp(getUsersCoordsFromProfile(home) ?? {})} />}
      <Accordian
        renderToggle={({ open, onPress }) => (
          <SearchHeader
            placeholder={I18n.t('client.discoverTab.searchPlaceholder.riders')}
            value={searchText}
            onChange={changeText}
          >
            <FilterToggle open={open} isFiltered={refinements !== undefined} onPress={onPress} />
          </SearchHeader>
        )}
        renderBody={({ open }) => (
          <RefinementsPanel
            attribute="ridingStyles"
            isVisible={open}
            refinements={refinements}
            onChange={(chosen) => {
              // The event below takes `chosen`, since `refinements` still holds the former filter
              // until the next render.
              setRefinements(chosen);
              sendRefinementAnalytic(chosen, DiscoverTabs.ACCOUNTS);
            }}
          />
        )}
      />
      <ConnectedSearch>
        <AccountHits
          noResultsComponent={
            <NoResultsFound
              onReset={() => {
                // Both have to go. A filter left behind would keep `isSearch` true, and the rider
                // would stay in the search that found nothing.
                clear();
                setRefinements(undefined);
              }}
            />
          }
        />
      </ConnectedSearch>
    </StyledSearchWrap>
  );
}

interface FilterToggleProps {
  open: boolean;
  /**
   * Whether a filter is active, independent of whether its section is open.
   */
  isFiltered: boolean;
  onPress: () => void;
}

/**
 * The dot appears only while the section is closed, as the open section shows the filter itself;
 * the icon's colour tells open from closed. `TOGGLE_PLACE` and `Dot` are constants declared
 * further down, which works because they are read at render time, after the module has been
 * evaluated.
 */
function FilterToggle({ open, isFiltered, onPress }: FilterToggleProps) {
  const { textDefault, buttonSecondary } = useTheme();
  return (
    <ConsumableTooltip loadKey={[TooltipKeys.DISCOVER_SCREEN_SEARCH_FILTER]} placement="left">
      <IconTouchArea
        accessibilityRole="button"
        accessibilityLabel={I18n.t('client.profileV2.headings.ridingStyles')}
        aria-expanded={open}
        onPress={onPress}
        style={TOGGLE_PLACE}
      >
        <Icon name={IconNames.Equalizer} size={22} color={open ? textDefault : buttonSecondary} />
        {isFiltered && !open && <Dot />}
      </IconTouchArea>
    </ConsumableTooltip>
  );
}

/** Moves the icon, not its touch area, to the page's side margin. */
const TOGGLE_PLACE = { marginLeft: -6, marginRight: -11 };

/** Marks the closed filter section when a filter is active. */
const Dot = styled(View)((theme) => ({
  position: 'absolute',
  top: 8,
  right: 6,
  width: 10,
  height: 10,
  borderRadius: 5,
  backgroundColor: theme.buttonSecondary,
}));
