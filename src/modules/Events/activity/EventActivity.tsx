/*
 * Fetches an event and shows tabs for the riders going, those interested and the comments. The
 * reservation tabs need only the event's id and load their own data, whereas the comments wait for
 * the stored event. A deleted event replaces the tabs altogether; an error does so only as long as
 * there is no event to show.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useLayoutEffect, useState } from 'react';
import { I18n } from '@/localization';
import { DomainObjects, ReservationStatus } from '@/model/entities';
import { EventActivityRoute, SignedInRoutes } from '@/model/routes';
import { MoreButton } from '@/shared/components/MoreButton';
import { ResponseError } from '@/shared/components/ResponseError';
import { indexOfTab } from '@/shared/components/StyledTabBar';
import { SwipingTabs } from '@/shared/components/SwipingTabs';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { openDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { EventNotFound } from '../event/EventNotFound';
import { useFetchEvent } from '../useFetchEvent';
import { EventCommentsScreen } from './EventCommentsScreen';
import { Reservations } from './Reservations';

/** The riders who go to an event or are interested, and its comments. */
export function EventActivity({
  route,
  navigation,
}: NativeStackScreenProps<SignedInParams, 'EventActivity'>) {
  const { eventId, route: initialTab } = route.params;
  const { event, error, fetch } = useFetchEvent(eventId);
  const tabs = listTabs();
  // The function runs on the first render only. The route's param picks the tab to start with, and
  // a later change of it doesn't move the rider to another one.
  const [index, setIndex] = useState(() => indexOfTab(tabs, initialTab));

  // The header is drawn by the navigator, so the button gets there through the options. A layout
  // effect sets them before the screen is painted.
  useLayoutEffect(() => {
    const visitOption = {
      display: I18n.t('client.commentsScreen.visitEventLabel'),
      handler: () => navigation.navigate(SignedInRoutes.EventDetails, { eventId }),
    };
    const openMenu = () => void openDynamicActionSheet({ options: [visitOption] });
    navigation.setOptions({ headerRight: () => <MoreButton onPress={openMenu} /> });
  }, [navigation, eventId]);

  // Functions, so that a page is created only when `SwipingTabs` asks for it. A new tab needs an
  // entry here and one in `listTabs` with the same key.
  const pages = {
    [EventActivityRoute.ACCEPTED]: () => (
      <Reservations eventId={eventId} status={ReservationStatus.ACCEPTED} />
    ),
    [EventActivityRoute.INTERESTED]: () => (
      <Reservations eventId={eventId} status={ReservationStatus.INTERESTED} />
    ),
    // Without an id the event isn't stored yet, and the comments need its id and owner.
    [EventActivityRoute.COMMENTS]: () =>
      event.id === undefined ? <CenteredSpinner /> : <EventCommentsScreen event={event} />,
  };
  return (
    <ThemedBackground>
      {/* By the time that a slow request fails, the rider may be writing a comment on the stored event. */}
      {event.isDeleted ? (
        <EventNotFound />
      ) : error && event.id === undefined ? (
        <ResponseError domain={DomainObjects.Event} error={error} onReload={fetch} />
      ) : (
        <SwipingTabs
          tabs={tabs}
          index={index}
          onIndexChange={setIndex}
          renderPage={(key) => pages[key]()}
          // Swiping is for deleting comments.
          isSwipeable={false}
        />
      )}
    </ThemedBackground>
  );
}

/**
 * A function, so that the titles are translated at rendering and not when the module loads.
 */
const listTabs = () => [
  { key: EventActivityRoute.ACCEPTED, title: I18n.t('client.events.userLists.tabs.going') },
  { key: EventActivityRoute.INTERESTED, title: I18n.t('client.events.userLists.tabs.interested') },
  { key: EventActivityRoute.COMMENTS, title: I18n.t('client.events.userLists.tabs.comments') },
];
