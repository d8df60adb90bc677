import type { FunctionComponent } from 'react';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TabBarStack } from '@/model/routes';
import type { TabParams } from '@/shared/navigation/routeParams';
import * as screens from './screens';

interface Tab {
  readonly label: () => string;
  /** Absent for the tab that shows the rider's own picture. */
  readonly icon?: IconNames;
  /** The name of the tab's one screen. */
  readonly stack: TabBarStack;
  readonly screen: FunctionComponent;
  readonly title?: () => string;
}

/** In the order of the bar. The first one is open at the start. */
export const tabs: Readonly<Record<keyof TabParams, Tab>> = {
  Feed: {
    label: () => I18n.t('client.tabs.feed.title'),
    icon: IconNames.Home,
    stack: TabBarStack.FEED,
    screen: screens.FeedScreen,
  },
  Clubs: {
    label: () => I18n.t('client.tabs.clubs.title'),
    icon: IconNames.Club,
    stack: TabBarStack.CLUB,
    screen: screens.ClubsScreen,
    title: () => I18n.t('client.clubs.clubsScreen.title'),
  },
  MyProfile: {
    label: () => I18n.t('client.tabs.profile.title'),
    stack: TabBarStack.PROFILE,
    screen: screens.Profile,
  },
  Events: {
    label: () => I18n.t('client.tabs.events.title'),
    icon: IconNames['Event-outline'],
    stack: TabBarStack.MAP,
    screen: screens.EventsScreen,
    title: () => I18n.t('client.events.title'),
  },
  Find: {
    label: () => I18n.t('client.tabs.search.title'),
    icon: IconNames.Search,
    stack: TabBarStack.FIND,
    screen: screens.DiscoverV2,
    title: () => I18n.t('client.discoverTab.discoverScreenTitle'),
  },
};
