/*
 * Feeds a paged list with the riders of one reservation status: the list passes its position as
 * `after`, and `toLocalPage` converts each response for it.
 */
import { fetchReservations } from '@/api/events';
import { I18n } from '@/localization';
import type { ReservationStatus } from '@/model/entities';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { LocalStateList, toLocalPage } from '@/shared/lists/LocalStateList';
import { RiderItemFollow } from '@/shared/profile/RiderItem';

/**
 * Both values go into the request and into `listKey`, so the lists of two statuses of the same
 * event have different keys.
 */
interface ReservationsProps {
  eventId: string;
  status: ReservationStatus;
}

/** The riders whose reservation for an event has this status. */
export function Reservations({ eventId, status }: ReservationsProps) {
  return (
    <LocalStateList
      listKey={`events:${eventId}:${status}`}
      fetchData={async (after) => toLocalPage(await fetchReservations(eventId, status, { after }))}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <RiderItemFollow rider={item} />}
      bounces={false}
      notFoundComponent={<EmptyList text={I18n.t('client.events.userLists.emptyFollowingList')} />}
    />
  );
}
