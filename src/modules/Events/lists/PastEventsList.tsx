/*
 * Shows a rider's past events below month headings, two tiles to a row. Here the list's keys
 * decide what is shown: `getItems` looks them up among the stored events, drops the unusable ones
 * and lets `byMonth` build the rows. `onLoadMore` stores further pages under the same namespace.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { fetchCompletedUserReservations } from '@/api/events';
import { I18n } from '@/localization';
import type { Event } from '@/model/records';
import { ListContainer } from '@/shared/lists/ListContainer';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';
import { chunk } from '@/shared/utilities/chunk';
import { useWindowBreadth } from '@/shared/utilities/window';
import { generateList } from '@/store/domain/lists';
import { useAppSelector } from '@/store/hooks';
import { EventComp } from './EventComp';
import { NoEvents } from './HorizontalEventsView';
import { useAddEventsToStore } from './useAddEventsToStore';

/** A rider's past events by month. */
export function PastEventsList({ profileId }: { profileId: string }) {
  const namespace = `${profileId}:reservations:past`;
  const addEvents = useAddEventsToStore();
  const events = useAppSelector(({ domain }) => domain.events);
  // `byMonth` needs the end date to find the month and the id for the row's key. Cancelled events
  // stay in, and their tile says so.
  const getItems = (keys: readonly string[] | undefined) =>
    byMonth(
      generateList(keys, events).filter((event): event is Event =>
        Boolean(event.id && event.endDate && !event.isDeleted),
      ),
    );

  // A falsy cursor is sent as undefined, which asks for the first page.
  return (
    <ListContainer
      disableCache
      namespace={namespace}
      getItems={getItems}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) =>
        'month' in item ? (
          <Month role="heading">{item.month}</Month>
        ) : (
          <Pair left={item.events[0]} right={item.events[1]} />
        )
      }
      onLoadMore={({ after } = {}) =>
        addEvents(namespace, fetchCompletedUserReservations(profileId, { after: after || undefined }))
      }
      ListEmptyComponent={<NoEvents />}
      contentContainerStyle={{ width: useWindowBreadth(), alignSelf: 'center', paddingBottom: spacing(3) }}
    />
  );
}

/**
 * The list tells the two kinds apart by the presence of `month`, so rows with events must not have
 * that property.
 */
type Row =
  | { readonly key: string; readonly month: string }
  | { readonly key: string; readonly events: readonly Event[] };

/** Rows for the list: for each month, the newest first, a heading and then its events in pairs. */
export function byMonth(events: readonly Event[]): readonly Row[] {
  const months = new Map<string, Event[]>();
  for (const event of events) {
    const end = new Date(event.endDate);
    // Uses local time, and `getMonth` counts from 0. The padding makes text order equal time
    // order: without it, "2026-9" would come after "2026-10".
    const month = `${end.getFullYear()}-${String(end.getMonth() + 1).padStart(2, '0')}`;
    // Events keep their incoming order within a month, even if other months stand between them.
    months.set(month, [...(months.get(month) ?? []), event]);
  }
  // Three events in a month give a heading, a full pair and a pair with only a left event. A month
  // exists only with at least one event, so the fallbacks for an empty one just satisfy the types.
  return [...months]
    .sort(([a], [b]) => b.localeCompare(a))
    .flatMap(([key, inMonth]): Row[] => [
      { key, month: I18n.formatDate(inMonth[0]?.endDate ?? 0, 'LLLL yyyy') },
      ...chunk(inMonth, 2).map((pair) => ({ key: pair[0]?.id ?? '', events: pair })),
    ]);
}

/** Memoised, as the rows are rebuilt whenever any event changes. */
const Pair = memo(function Pair({ left, right }: { left?: Event; right?: Event }) {
  // Takes the events one by one because `chunk` makes new arrays each time, which would defeat
  // `memo`. The empty half keeps a single tile at half the width.
  return (
    <Line>
      <Half>{left && <EventComp event={left} />}</Half>
      <Half>{right && <EventComp event={right} />}</Half>
    </Line>
  );
});

const Month = styled(Title4)({
  padding: spacing(2),
  textTransform: 'uppercase',
});
const Line = styled(View)({ flexDirection: 'row' });
const Half = styled(View)({ width: '50%' });
