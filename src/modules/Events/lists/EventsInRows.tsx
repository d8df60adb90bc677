/*
 * Shows a rider's events in columns of one or two tiles that scroll sideways. Data takes two
 * paths: `load` puts each fetched page into the store and returns it to `ListContainer`, while the
 * tiles come from `useOpenEventsOf`, which selects from the store. That is why `getItems` ignores
 * the list's keys.
 */
import { View } from 'react-native';
import type { PageParameters } from '@/api/posts';
import { I18n } from '@/localization';
import type { Event, PaginatedResponse } from '@/model/records';
import { CenteredXY } from '@/shared/components/layout';
import { ListContainer, type PageRequest } from '@/shared/lists/ListContainer';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { WINDOW_BREADTH } from '@/shared/utilities/window';
import { actionCreators } from '@/store/domain/events';
import { handlePaginatedResponse } from '@/store/domain/lists';
import { useAppDispatch } from '@/store/hooks';
import { EventTile, TILE_HEIGHT } from './EventTile';
import { type BelongsTo, useOpenEventsOf } from './useOpenEventsOf';

const PAGE_SIZE = 20;
/** More events than this stand in two rows. */
const ONE_ROW = 4;

interface Props {
  riderId: string;
  /** Names the list. */
  namespace: string;
  fetchEvents: (riderId: string, page: PageParameters) => Promise<PaginatedResponse<Event>>;
  /**
   * Has to accept what `fetchEvents` loads: events that it rejects are stored but not shown.
   */
  belongs: BelongsTo;
}

/** A rider's events beside each other. */
export function EventsInRows({ riderId, namespace, fetchEvents, belongs }: Props) {
  const dispatch = useAppDispatch();
  const events = useOpenEventsOf(riderId, belongs);
  const columns = toColumns(events);

  // Called without a request, it asks for the first page, as `after` is then undefined.
  async function load({ after }: PageRequest = {}) {
    const page = handlePaginatedResponse(await fetchEvents(riderId, { after, limit: PAGE_SIZE }));
    // Comes before the return, so that the events are in the store when the list gets the page.
    if (page?.entities) dispatch(actionCreators.updateEvents(page.entities));
    return page;
  }

  return (
    <ListContainer
      horizontal
      namespace={namespace}
      getItems={() => columns}
      keyExtractor={([event]) => event?.id ?? ''}
      renderItem={({ item }) => (
        <Column>
          {item.map((event) => (
            <EventTile key={event.id} event={event} />
          ))}
        </Column>
      )}
      onLoadMore={load}
      ListEmptyComponent={<Nothing />}
      contentContainerStyle={{ minHeight: TILE_HEIGHT, paddingHorizontal: spacing(1.5) }}
    />
  );
}

/** In reading order of the columns: the next two events stand below each other. */
export function toColumns(events: readonly Event[]): readonly (readonly Event[])[] {
  // Five events give a height of 2: indexes 0, 2 and 4 start columns of 2, 2 and 1. Four give a
  // height of 1, and each event is its own column.
  const height = events.length > ONE_ROW ? 2 : 1;
  return events.flatMap((_, index) => (index % height ? [] : [events.slice(index, index + height)]));
}

/**
 * The subtracted `spacing(3)` is the list's padding of `spacing(1.5)` on both sides.
 */
const Nothing = () => (
  <CenteredXY style={{ width: WINDOW_BREADTH - spacing(3) }}>
    <Body mb={0}>{I18n.t('client.profileV2.emptyStates.generic')}</Body>
  </CenteredXY>
);

/**
 * In a window 360 wide, a column is 160: two of them leave 40 for margins and padding.
 */
const Column = styled(View)({
  gap: spacing(1),
  width: Math.round(WINDOW_BREADTH / 2.25),
  marginHorizontal: spacing(0.5),
});
