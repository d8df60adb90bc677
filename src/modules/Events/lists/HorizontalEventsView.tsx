import { View } from 'react-native';
import { I18n } from '@/localization';
import type { CursorTime, Event, PaginatedResponse } from '@/model/records';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { ListContainer } from '@/shared/lists/ListContainer';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { chunk } from '@/shared/utilities/chunk';
import { useWindowBreadth } from '@/shared/utilities/window';
import { EventComp, useTileHeight } from './EventComp';
import { useAddEventsToStore } from './useAddEventsToStore';
import { type BelongsTo, useUpcomingEvents } from './useUpcomingEvents';

/** With more events than this, there are two rows. */
const MAX_IN_ONE_ROW = 4;

export interface HorizontalEventsViewProps {
  riderId: string;
  /** The name of the list in the store. */
  namespace: string;
  /** Loads the first page, or the one after the cursor. */
  fetchEvents: (after?: CursorTime) => Promise<PaginatedResponse<Event>>;
  filterEvents: BelongsTo;
}

/** A rider's events in one or two rows that scroll sideways. */
export function HorizontalEventsView({
  riderId,
  namespace,
  fetchEvents,
  filterEvents,
}: HorizontalEventsViewProps) {
  const addEvents = useAddEventsToStore();
  const events = useUpcomingEvents(riderId, filterEvents);
  const columns = toColumns(events);
  const minHeight = useTileHeight() + tileStyle.marginTop;

  return (
    <ListContainer
      horizontal
      namespace={namespace}
      getItems={() => columns}
      keyExtractor={([event]) => event?.id ?? ''}
      renderItem={({ item }) => <Column events={item} />}
      onLoadMore={(page) => addEvents(namespace, fetchEvents(page?.after))}
      ListEmptyComponent={<NoEvents />}
      contentContainerStyle={{ minHeight, paddingHorizontal: spacing(2) }}
    />
  );
}

export const NoEvents = () => <EmptyList text={I18n.t('client.profileV2.emptyStates.generic')} />;

/** Groups events into columns of one or two. */
export function toColumns(events: readonly Event[]): readonly (readonly Event[])[] {
  return chunk(events, events.length > MAX_IN_ONE_ROW ? 2 : 1);
}

const Column = ({ events }: { events: readonly Event[] }) => (
  <Stack style={{ width: Math.round(useWindowBreadth() / 2.25) }}>
    {events.map((event) => (
      <EventComp key={event.id} event={event} style={tileStyle} />
    ))}
  </Stack>
);
const tileStyle = { marginTop: spacing(1), borderRadius: spacing(1) };
const Stack = styled(View)({ marginRight: spacing(1) });
