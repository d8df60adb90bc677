import type { NativeStackNavigationOptions, NativeStackNavigatorProps } from '@react-navigation/native-stack';
import type { FunctionComponent } from 'react';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TooltipKeys } from '@/model/guidance';
import { TabBarStack } from '@/model/routes';
import type { ConsumableTooltipProps } from '@/modules/Consumables/ConsumableTooltip';
import type { TabParams } from '@/shared/navigation/routeParams';
import { profilePage } from './ProfileNavHeader';
import { ScrollToTop } from './ScrollToTop';
import * as screens from './screens';

interface Tab {
  readonly label: () => string;
  /** Absent for the tab that shows the rider's own picture. */
  readonly icon?: IconNames;
  /** The tooltip that the server may show at the icon. */
  readonly hint?: Pick<ConsumableTooltipProps, 'loadKey' | 'placement'>;
  /** The route name of the tab's only screen. */
  readonly stack: TabBarStack;
  readonly screen: FunctionComponent;
  readonly title?: () => string;
  readonly options: NativeStackNavigationOptions;
  readonly layout?: NativeStackNavigatorProps['screenLayout'];
}

/** The icons with unread notifications and messages, to the left and right of the title. */
export const tabHeader: NativeStackNavigationOptions = {
  headerLeft: () => <screens.NotificationHeaderIcon />,
  headerRight: () => <screens.ChatHeaderIcon />,
};

/** In the order of the tab bar. The first tab is open at the start. */
export const tabs: Readonly<Record<keyof TabParams, Tab>> = {
  Feed: {
    label: () => I18n.t('client.tabs.feed.title'),
    icon: IconNames.Home,
    stack: TabBarStack.FEED,
    screen: screens.FeedScreen,
    options: {
      ...tabHeader,
      headerTitle: () => (
        <ScrollToTop>
          <screens.HeaderTitle />
        </ScrollToTop>
      ),
      headerRight: () => (
        <>
          <screens.FeedSettingsHeaderIcon />
          <screens.ChatHeaderIcon />
        </>
      ),
    },
  },
  Clubs: {
    label: () => I18n.t('client.tabs.clubs.title'),
    icon: IconNames.Club,
    stack: TabBarStack.CLUB,
    screen: screens.ClubsScreen,
    title: () => I18n.t('client.clubs.clubsScreen.title'),
    options: tabHeader,
  },
  MyProfile: {
    label: () => I18n.t('client.tabs.profile.title'),
    stack: TabBarStack.PROFILE,
    screen: screens.Profile,
    ...profilePage,
  },
  Events: {
    label: () => I18n.t('client.tabs.events.title'),
    icon: IconNames['Event-outline'],
    hint: { loadKey: 'tab-nav/map', placement: 'left' },
    stack: TabBarStack.MAP,
    screen: screens.EventsScreen,
    title: () => I18n.t('client.events.title'),
    options: tabHeader,
  },
  Find: {
    label: () => I18n.t('client.tabs.search.title'),
    icon: IconNames.Search,
    hint: { loadKey: TooltipKeys.DISCOVERY },
    stack: TabBarStack.FIND,
    screen: screens.DiscoverV2,
    title: () => I18n.t('client.discoverTab.discoverScreenTitle'),
    options: tabHeader,
  },
};
