/*
 * Puts the three searches on swipeable tabs, under a callout for finding friends and beside an
 * onboarding card. Each search reports through `OnSearchContext` whether it is in use, and the
 * page keeps these reports by tab. The report of the visible tab decides whether the callout is
 * shown, so a search left open on one tab doesn't hide it on another.
 */
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { PopupCardKeys } from '@/model/guidance';
import { ConsumablePopupCard } from '@/modules/Consumables/ConsumablePopupCard';
import { DismissableCallout } from '@/modules/Contacts/callout/DismissableCallout';
import { useContactSources } from '@/modules/Contacts/useContactSources';
import { ActiveActivityHeader } from '@/modules/Tracking/ActiveActivityHeader';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { SwipingTabs } from '@/shared/components/SwipingTabs';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { styled } from '@/shared/theme/styled';
import { AccountsV2 } from './AccountsV2';
import { DiscoverTabs } from './discoverTabs';
import { Hashtags } from './Hashtags';
import { Locations } from './Locations';
import { OnSearchContext } from './useSearchText';

/**
 * The record type demands a scene for each tab, so a new tab without one fails to compile.
 */
const scenes: Readonly<Record<DiscoverTabs, ComponentType>> = {
  [DiscoverTabs.ACCOUNTS]: AccountsV2,
  [DiscoverTabs.LOCATIONS]: Locations,
  [DiscoverTabs.HASHTAGS]: Hashtags,
};

/** The Find tab: riders, places and hashtags. */
export function DiscoverV2() {
  const [index, setIndex] = useState(0);
  // Starts empty: a tab that has not reported yet counts as not searching, and the callout is
  // visible. Hiding it uses `display`, which keeps it mounted along with its state.
  const [isSearchingByTab, setIsSearchingByTab] = useState<Partial<Record<DiscoverTabs, boolean>>>({});
  // React calls the outer function once, and the inner one is the state. This gives the context
  // the same function on every render, so its consumers don't render again because of it.
  const [onSearch] = useState(() => (tab: DiscoverTabs, isSearching: boolean) => {
    // Merges into the latest state, so that reports from two tabs in the same update don't
    // overwrite each other.
    setIsSearchingByTab((others) => ({ ...others, [tab]: isSearching }));
  });
  const profileId = useMyProfileId();
  // With both sources disabled in the configuration the list is empty, and the callout isn't
  // rendered at all.
  const canFindFriends = useContactSources().length > 0;
  // The order matters, as `index` points into this array: 0 is riders, 1 is places and 2 is
  // hashtags.
  const tabs = [
    { key: DiscoverTabs.ACCOUNTS, title: I18n.t('client.discoverTab.tabTitles.riders') },
    { key: DiscoverTabs.LOCATIONS, title: I18n.t('client.discoverTab.tabTitles.locations') },
    { key: DiscoverTabs.HASHTAGS, title: I18n.t('client.discoverTab.tabTitles.hashtags') },
  ];
  return (
    <ThemedBackground>
      <Page>
        <ActiveActivityHeader>
          {canFindFriends && (
            // On small phones it would leave no room for results above the keyboard.
            <View
              style={{
                display: isSearchingByTab[tabs[index]?.key ?? DiscoverTabs.ACCOUNTS] ? 'none' : 'flex',
              }}
            >
              <LocalErrorBoundary>
                <DismissableCallout />
              </LocalErrorBoundary>
            </View>
          )}
          <OnSearchContext value={onSearch}>
            <SwipingTabs
              tabs={tabs}
              index={index}
              onIndexChange={setIndex}
              renderPage={(key) => {
                // JSX needs a capitalised name to treat this as a component and not as a native
                // element.
                const Scene = scenes[key];
                return <Scene />;
              }}
            />
          </OnSearchContext>
        </ActiveActivityHeader>
      </Page>
      <ConsumablePopupCard loadKey={PopupCardKeys.SEARCH_SCREEN_ONBOARDING} profileId={profileId} />
    </ThemedBackground>
  );
}

/** Keeps lines readable on wide screens. */
const Page = styled(View)({ flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' });
