/*
 * Shows new riders as a row of cards, without those who were dismissed. The riders come from a
 * fetching hook and the dismissed ids from the store, and both are combined at each render. A
 * dismissal that a card saves therefore removes that card without another fetch.
 */
import { useEffect, useEffectEvent } from 'react';
import { useWindowDimensions } from 'react-native';
import { shallowEqual } from 'react-redux';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { WelcomeType } from '@/model/community';
import { IconNames } from '@/model/drawings';
import { useOnce } from '@/shared/hooks/useOnce';
import { useAppSelector } from '@/store/hooks';
import { getAllEventsByType } from '../newUsersSlice';
import { RiverComp } from './RiverComp';
import { UserCard } from './UserCard';
import { useFetchWelcomeRequests } from './useFetchWelcomeRequests';

/** The river of new riders near by, where the configuration enables it. */
export const WelcomeRiverRenderer = () => (useConfig().NEW_USER_RIVER_ENABLED ? <WelcomeRiver /> : null);

/**
 * Kept apart from the check of the configuration, so that the hooks here, with their fetching and
 * analytics, don't run while the river is disabled.
 */
function WelcomeRiver() {
  const { NEW_USER_CREATED_WITHIN, NEW_USER_RADIUS, NEW_USER_LIMIT } = useConfig();
  const data = useFetchWelcomeRequests({
    createdWithin: NEW_USER_CREATED_WITHIN,
    radius: NEW_USER_RADIUS,
    limit: NEW_USER_LIMIT,
  });
  // Compares the ids one by one: a new array with the same ids causes no render.
  const dismissed = useAppSelector((state) => getAllEventsByType(state, WelcomeType.Dismiss), shallowEqual);
  const riders = data.filter(({ _id }) => !dismissed.includes(_id));
  // A card takes two thirds of the window, such as 260 of 390, so part of the next one shows that
  // the row scrolls.
  const { width } = useWindowDimensions();

  const logNobodyFound = useOnce<void>(() => Analytics.logEvent(Prefixes.NEW_USERS).noNewUsersFound().send());
  const logRender = useOnce((count: number) => {
    Analytics.logEvent(Prefixes.AD_RIVER).render().sendWithParameters({ count, type: 'Profile' });
    Analytics.logEvent(Prefixes.NEW_USERS).renderRiver().send();
  });
  const logRiderCount = useEffectEvent((count: number) => (count ? logRender(count) : logNobodyFound()));
  // Counts the riders that were fetched, not those still visible. With three fetched and one
  // dismissed it stays 3, so a dismissal logs nothing.
  useEffect(() => logRiderCount(data.length), [data.length]);

  // Comes after all hooks, which have to run in the same order on every render.
  if (riders.length === 0) return null;
  return (
    <RiverComp
      ready
      icon={IconNames.Club}
      title={I18n.t('client.newUsers.riverTitle')}
      subTitle={I18n.t('client.newUsers.riverSubtitle')}
      data={riders}
      keyExtractor={({ _id }) => _id}
      renderItem={(rider) => <UserCard rider={rider} width={width / 1.5} />}
      onScrollBeginDrag={({ nativeEvent }) =>
        Analytics.logEvent(Prefixes.AD_RIVER)
          .scroll()
          .sendWithParameters({ from: nativeEvent.contentOffset.x, type: 'Profile' })
      }
    />
  );
}
