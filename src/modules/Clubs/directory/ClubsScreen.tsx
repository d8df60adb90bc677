/*
 * Shows three tabs of clubs, together with the compose button and an onboarding card. The rider's
 * roles are read live in this one place and handed to both searches, which use them to filter
 * clubs and to choose each join button. The search text lives here too: either search reports it
 * through `onSearch`, and an effect passes it to the analytics under the open tab's index.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { PopupCardKeys } from '@/model/guidance';
import { ConsumablePopupCard } from '@/modules/Consumables/ConsumablePopupCard';
import { ActiveActivityHeader } from '@/modules/Tracking/ActiveActivityHeader';
import { databasePath } from '@/platform/realtimeDatabase';
import { SwipingTabs } from '@/shared/components/SwipingTabs';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';
import { useScreenView } from '@/shared/hooks/useScreenView';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { sendInputSearchAnalytic, updateContext } from '@/shared/search/searchAnalytics';
import { styled } from '@/shared/theme/styled';
import { DiscoverClubs, LocalClubs, type UserClubRoles } from './ClubSearch';
import { ClubsComposeButton } from './ClubsComposeButton';
import { MyClubs } from './MyClubs';

/** In the order of the tab bar. `analyticsIndex` names a tab's search in the analytics. */
const tabs = [
  { key: 'local', analyticsIndex: 'club' },
  { key: 'discover', analyticsIndex: 'club-geo' },
  { key: 'myClubs', analyticsIndex: undefined },
] as const;

/** The Clubs screen: the rider's own clubs, those near by, and a search. */
export function ClubsScreen() {
  const profileId = useMyProfileId();
  const [tab, setTab] = useState(0);
  const [searchText, setSearchText] = useState('');
  const userClubRoles = useDatabaseValue<UserClubRoles>(databasePath('clubs', 'user-club-roles', profileId));
  useScreenView('club');

  const index = tabs[tab]?.analyticsIndex;
  // Runs for a new text and also for a change of tab, so moving from the first tab to the second
  // reports the same text under the other index. The third tab has no index and reports nothing.
  useEffect(() => {
    if (!index) return;
    updateContext({ searchText, index, contextNamespace: 'search' });
    sendInputSearchAnalytic(searchText, index);
  }, [searchText, index]);

  // `null` means loaded without any roles, `undefined` still loading. The searches show a loading
  // indicator for any falsy value, so without this replacement a rider who has no roles would
  // never get past it.
  const search = { userClubRoles: userClubRoles === null ? noRoles : userClubRoles, onSearch: setSearchText };
  const pages = {
    local: () => <LocalClubs {...search} />,
    discover: () => <DiscoverClubs {...search} />,
    myClubs: () => <MyClubs profileId={profileId} />,
  };
  return (
    <ActiveActivityHeader>
      <ThemedBackground>
        <Page>
          <SwipingTabs
            tabs={tabs.map(({ key }) => ({ key, title: I18n.t(`client.clubs.clubsScreen.tabs.${key}`) }))}
            index={tab}
            onIndexChange={setTab}
            renderPage={(key) => pages[key]()}
          />
        </Page>
        <ClubsComposeButton />
        <ConsumablePopupCard loadKey={PopupCardKeys.CLUBS_SCREEN_ONBOARDING} profileId={profileId} />
      </ThemedBackground>
    </ActiveActivityHeader>
  );
}

/**
 * One shared object, so that its identity stays the same between renders for the context and the
 * tap guard that receive it.
 */
const noRoles: UserClubRoles = {};

/** Keeps lines readable on wide screens. */
const Page = styled(View)({ flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' });
