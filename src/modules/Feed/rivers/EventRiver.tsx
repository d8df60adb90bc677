import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { shallowEqual } from 'react-redux';
import { fetchEventsWithBounds } from '@/api/events';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TabBarRoute } from '@/model/routes';
import { EventCondensedPlaceholder } from '@/modules/Events/EventCondensed';
import type { MapBounds } from '@/platform/map/types';
import { useOnce } from '@/shared/hooks/useOnce';
import { boundingBox } from '@/shared/location/coordinates';
import { getBestGuessUserCoordinates } from '@/shared/location/position';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { uniqueBy } from '@/shared/utilities/uniqueBy';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { EventSlice, RIVER_SCALE } from './EventSlice';
import { RiverComp } from './RiverComp';
import { type RiverEvent, sortPriority } from './sortPriority';
import { storeEvents } from './storeEvents';
import { useRiverState } from './useRiverState';

/** The maximum number of events, including those that the server recommends. */
const MAX_EVENTS = 24;

interface EventRiverProps {
  ready: boolean;
  /** In kilometres. */
  radius: number;
  /** What the server recommends. */
  data: readonly RiverEvent[];
}

const noEvents: readonly RiverEvent[] = [];

/** The events around the rider, and those that the server recommends. */
export function EventRiver({ ready, radius, data }: EventRiverProps) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const profile = useMyProfile();
  const [nearby, setNearby] = useRiverState('events near by', noEvents);
  const [isSearched, setSearched] = useRiverState('events are searched', false);

  async function findEvents(): Promise<readonly RiverEvent[]> {
    const limit = MAX_EVENTS - data.length;
    const place = limit > 0 && (await getBestGuessUserCoordinates(profile));
    if (!place) return noEvents;
    const [south, west, north, east] = boundingBox(place.latitude, place.longitude, radius);
    const bounds: MapBounds = [
      [east, north],
      [west, south],
    ];
    const { data: response } = await fetchEventsWithBounds({ bounds, extra: { limit } });
    return response.data?.map(sortPriority) ?? noEvents;
  }
  const search = useEffectEvent(() => {
    const finishSearch = () => setSearched(() => true);
    // The result of an earlier search is kept when the next search has started.
    cancellableRequest(
      findEvents(),
      (found) => {
        dispatch(storeEvents(found));
        setNearby((latest) => uniqueBy([...latest, ...found], idOf));
        finishSearch();
      },
      finishSearch,
    );
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rider's place leads to other events
  useEffect(() => {
    if (isFocused) search();
  }, [isFocused, profile.location]);

  const sorted = [...uniqueBy([...nearby, ...data], idOf)].sort((a, b) => b.sort - a.sort);
  const events = useAppSelector(
    ({ domain }) => sorted.filter(({ id }) => !domain.events[id]?.isDeleted),
    shallowEqual,
  );

  const adRiver = Analytics.logEvent(Prefixes.AD_RIVER);
  const logRender = useOnce((count: number) => adRiver.render().sendWithParameters({ count, type: 'Event' }));
  const logEventCount = useEffectEvent((count: number) => {
    if (count) logRender(count);
  });
  useEffect(() => logEventCount(events.length), [events.length]);

  if (events.length === 0) return null;
  return (
    <RiverComp
      ready={ready}
      icon={IconNames.Event}
      title={I18n.t('client.newsFeedTab.rivers.events.title')}
      data={events}
      keyExtractor={idOf}
      renderItem={(event) => <EventSlice item={event} />}
      placeholder={!isSearched && <EventCondensedPlaceholder scale={RIVER_SCALE} />}
      onSeeWholeList={() => {
        adRiver.seeAll().send();
        navigation.navigate(TabBarRoute.EVENTS);
      }}
      onScrollBeginDrag={({ nativeEvent }) =>
        adRiver.scroll().sendWithParameters({ from: nativeEvent.contentOffset.x, type: 'Event' })
      }
    />
  );
}

const idOf = ({ id }: RiverEvent) => id;
