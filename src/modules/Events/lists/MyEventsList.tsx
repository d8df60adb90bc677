/*
 * Shows two horizontal lists, one of reservations and one of the rider's own events, inside a
 * vertical scroll view that refreshes both. Each list is described by one object, used as the
 * props of its view and again by `refresh`. Fetched events go into a common store, from which each
 * list picks its own with `filterEvents`, so the filters decide what is shown and the namespaces
 * keep the lists' keys apart.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { fetchUserEvents, fetchUserReservations } from '@/api/events';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ReservationStatus } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { ThemedRefreshControl } from '@/shared/components/spinners';
import { ThemedScrollView } from '@/shared/components/themedContainers';
import { TouchArea } from '@/shared/components/touchAreas';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { ChevronRightIcon } from '@/shared/icons/fixedIcons';
import { Icon } from '@/shared/icons/Icon';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Title5 } from '@/shared/typography';
import { actionCreators } from '@/store/domain/feed';
import { useAppDispatch } from '@/store/hooks';
import { minDelay } from '@/store/minDelay';
import { HorizontalEventsView, type HorizontalEventsViewProps } from './HorizontalEventsView';
import { useAddEventsToStore } from './useAddEventsToStore';
import type { BelongsTo } from './useUpcomingEvents';

const texts = 'client.events.myEventsList';
/**
 * Holds for a refresh too: it asks for at most 20 events per list, however many pages were loaded
 * before.
 */
const PAGE_SIZE = 20;
/** The refresh indicator is visible for at least this time. */
const REFRESH_MS = 200;

/** The events that the rider goes to, those that they organise, and a link to past ones. */
export function MyEventsList() {
  const navigation = useNavigation();
  const riderId = useMyProfileId();
  const dispatch = useAppDispatch();
  const addEvents = useAddEventsToStore();

  const upcoming: HorizontalEventsViewProps = {
    riderId,
    namespace: `${riderId}:reservations:upcoming`,
    // The filter has to exclude own events as well, because the other list puts them into the same
    // store.
    fetchEvents: (after) => fetchUserReservations(riderId, { after, limit: PAGE_SIZE, isOwner: false }),
    filterEvents: isGoingOrInterested,
  };
  const organised: HorizontalEventsViewProps = {
    riderId,
    namespace: `${riderId}:events`,
    fetchEvents: (after) => fetchUserEvents(riderId, { after, limit: PAGE_SIZE }),
    filterEvents: isOrganised,
  };

  // The horizontal lists have no pull-to-refresh of their own, so this refreshes both.
  const [refresh, isRefreshing] = useAsyncTask(async () => {
    // Without a cursor, `fetchEvents` asks for the first page.
    const pages = [upcoming, organised].map(async ({ namespace, fetchEvents }) => {
      // The events are stored before their keys are set, so the keys don't arrive ahead of what
      // they refer to.
      const page = await addEvents(namespace, fetchEvents());
      // Without a page, the list keeps the keys and cursors that it has.
      if (page) dispatch(actionCreators.setKeys(namespace, page.keys, page.cursors ?? {}));
    });
    // One failed request fails the whole task, but the other one still runs on and can update its
    // list.
    await minDelay(Promise.all(pages), REFRESH_MS);
  }, I18n.t('client.errors.general'));

  return (
    <ThemedScrollView
      contentContainerStyle={{ paddingBottom: spacing(3) }}
      refreshControl={<ThemedRefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
    >
      <Header>{I18n.t(`${texts}.upcoming`)}</Header>
      <HorizontalEventsView {...upcoming} />
      <Header>{I18n.t(`${texts}.myEvents`)}</Header>
      <HorizontalEventsView {...organised} />
      <PastEventsLink
        accessibilityRole="button"
        onPress={() => navigation.navigate(SignedInRoutes.PastReservations)}
      >
        <Heading>{I18n.t(`${texts}.pastEvents`)}</Heading>
        <ChevronRightIcon />
      </PastEventsLink>
    </ThemedScrollView>
  );
}

/**
 * The filters look only at the rider's relation to the event: `useUpcomingEvents` has already
 * dropped those that have ended, are deleted or are not active.
 */
const isOrganised: BelongsTo = ({ ownerId }, riderId) => ownerId === riderId;
/**
 * The opposite test of `ownerId` keeps the lists disjoint: an organiser who has also accepted
 * their own event sees it once, under their own events.
 */
const isGoingOrInterested: BelongsTo = ({ ownerId, rsvpStatus }, riderId) =>
  ownerId !== riderId &&
  (rsvpStatus === ReservationStatus.ACCEPTED || rsvpStatus === ReservationStatus.INTERESTED);

const Header = ({ children }: { children: string }) => (
  <HeaderRow>
    <Heading>{children}</Heading>
  </HeaderRow>
);

/**
 * Kept apart from `Header`, as the link to past events uses it without that padding. Both the row
 * and the title can shrink, so a long title wraps instead of pushing the chevron out.
 */
function Heading({ children }: { children: ReactNode }) {
  const { textButtonPrimary: color } = useTheme();
  return (
    <HeadingRow>
      <Icon name={IconNames['Event-outline']} size={28} color={color} />
      <Title5 role="heading" textTransform="uppercase" style={{ flexShrink: 1, color }}>
        {children}
      </Title5>
    </HeadingRow>
  );
}

const HeaderRow = styled(View)({ padding: spacing(2), paddingBottom: spacing(1) });
const HeadingRow = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1),
  flexShrink: 1,
});
/**
 * Has the horizontal padding itself, so that presses near the edges count too.
 */
const PastEventsLink = styled(TouchArea)({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  marginTop: spacing(3),
  paddingHorizontal: spacing(2),
});
