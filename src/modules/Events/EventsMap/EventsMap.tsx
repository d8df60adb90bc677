import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import type { Coordinates } from '@/model/records';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { NO_CONNECTION, PlatformFailure } from '@/platform/failure';
import type {
  MapBounds,
  MapCorner,
  MapPosition,
  MapRegion,
  MapViewHandle,
  UserPositionPuck,
} from '@/platform/map/MapView';
import { Picture } from '@/platform/Picture';
import { Container } from '@/shared/components/layout';
import { useStableValue } from '@/shared/hooks/useStableValue';
import { useInitialMapCenter } from '@/shared/location/useInitialMapCenter';
import { Map as ThemedMap } from '@/shared/map/Map';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { AboveCards } from '../AboveCards';
import { cameraAnimation, INITIAL_CAMERA } from './camera';
import { EventCarousel, useCarouselHeight } from './EventCarousel';
import { MapMessage } from './MapMessage';
import { MyLocationButton } from './MyLocationButton';
import { OpenCardsButton } from './OpenCardsButton';
import { isEventWithin, positionOf, useOpenEventsAround } from './openEvents';
import { choosePin, pinUnderPuck, placePins, toFeatures } from './pins';
import { isPinVisible, toPinTip } from './pinVisibility';
import { useEventLoader } from './useEventLoader';
import { useRiderOnMap } from './useRiderOnMap';

interface EventsMapProps {
  onRegionDidChange?: (region: MapRegion) => void;
  /** Called when the rider begins to move the map, or to find themselves on it. */
  onMoveStart?: () => void;
  /** Called when the event cards appear or disappear. */
  onCardsChange?: (areShown: boolean) => void;
  /** No events are loaded when the rider moves the map. */
  isRefreshDisabled?: boolean;
  isMarkerSelectionDisabled?: boolean;
  /** Shows a pin in the middle of the map. */
  isCenterPinVisible?: boolean;
  /** The rider has chosen a place: the map no longer moves to their position. */
  isPlaceChosen?: boolean;
  attributionPosition?: MapCorner;
  /** The position of the button that finds the rider. */
  position?: { bottom: number };
}

const pictures = {
  default: require('../../../../assets/map/event.png'),
  selected: require('../../../../assets/map/event-selected.png'),
};
const topLeft: MapCorner = { top: spacing(1), left: spacing(1) };

/** The map with events as pins. Selecting a pin shows the cards of all events in view. */
export function EventsMap({
  onRegionDidChange,
  onMoveStart,
  onCardsChange,
  isRefreshDisabled = false,
  isMarkerSelectionDisabled = false,
  isCenterPinVisible = false,
  isPlaceChosen = false,
  attributionPosition = topLeft,
  position,
}: EventsMapProps) {
  const map = useRef<MapViewHandle>(null);
  const size = useRef({ width: 0, height: 0 });
  const centerCoordinate = useInitialMapCenter();
  const { state, error, load } = useEventLoader();
  const { locate, isLocating, isLocated, stay } = useRiderOnMap(map, isPlaceChosen);
  const [region, setRegion] = useState<MapRegion>();
  // If the map fails to load without a connection, "reload" mounts a new one: `attempt` is its key.
  const [mapLoad, setMapLoad] = useState<{ attempt: number; error?: Error }>({ attempt: 1 });
  const [now, setNow] = useState(Date.now);
  const [requestedId, setRequestedId] = useState<string>();
  // The bounds within which events have cards.
  const [cardBounds, setCardBounds] = useState<MapBounds>();

  const events = useOpenEventsAround(region?.bounds, now);
  const inView = events.filter((event) => isEventWithin(event, region?.bounds));
  const [firstInView] = inView;
  const cards = events.filter((event) => event.id === requestedId || isEventWithin(event, cardBounds));
  // If the requested event is gone (over, cancelled or far away), the first card is selected.
  const selectedId = requestedId && (cards.find(({ id }) => id === requestedId) ?? cards[0])?.id;
  const zoom = region?.zoom ?? INITIAL_CAMERA.zoomLevel;
  // Redrawing the map is slow, so unchanged pins keep their identity.
  const pins = useStableValue(placePins(events, zoom));

  if (isMarkerSelectionDisabled && requestedId) setRequestedId(undefined);
  const areCardsShown = selectedId !== undefined;
  useDoubleTapGuard(areCardsShown);
  const cardsHeight = useCarouselHeight();
  const notifyCardsChange = useEffectEvent((areShown: boolean) => onCardsChange?.(areShown));
  useEffect(() => notifyCardsChange(areCardsShown), [areCardsShown]);

  const reloadMap = () => setMapLoad({ attempt: mapLoad.attempt + 1 });
  const refresh = useEffectEvent(() => region && load(region.bounds));
  useEffect(() => {
    if (!isRefreshDisabled) void refresh();
  }, [isRefreshDisabled]);

  function handleRegionChange(next: MapRegion) {
    setRegion(next);
    setNow(Date.now());
    // When swiping through the cards moves the map, the cards stay the same: they must not change while being swiped.
    if (next.userGesture || !selectedId) setCardBounds(next.bounds);
    if (!next.userGesture || !isRefreshDisabled) void load(next.bounds);
    onRegionDidChange?.(next);
  }

  async function select(id: string) {
    stay();
    setRequestedId(id);
    const event = events.find((event) => event.id === id);
    if (!map.current || !event) return;
    const eventPosition = positionOf(event);
    if (await isPinVisible(map.current, size.current, cardsHeight, eventPosition)) return;
    // The map may have been closed meanwhile.
    map.current?.setCamera({ centerCoordinate: eventPosition, ...cameraAnimation() });
  }

  async function handleTap(tapped: MapPosition) {
    if (isMarkerSelectionDisabled || !map.current) return;
    const pin = choosePin(pins, await toPinTip(map.current, size.current, tapped), selectedId);
    if (pin) await select(pin.id);
  }

  const rider = useRef<Coordinates>(undefined);
  const puck: UserPositionPuck = {
    onUpdate: ({ coords }) => {
      rider.current = coords;
    },
    onPress() {
      if (isMarkerSelectionDisabled || !rider.current) return;
      // The puck may cover pins.
      const pin = pinUnderPuck(pins, rider.current, zoom);
      if (pin) select(pin.id).catch(logger.error);
    },
  };

  return (
    <Container style={{ overflow: 'hidden' }}>
      <ThemedMap
        key={mapLoad.attempt}
        ref={map}
        initialCamera={{ ...INITIAL_CAMERA, centerCoordinate }}
        attributionPosition={attributionPosition}
        images={pictures}
        sources={[
          {
            id: 'markersShape',
            shape: toFeatures(pins, selectedId),
            layer: { id: 'markersSymbol', type: 'symbol' },
            onPress: ({ coordinates }) => void handleTap(coordinates).catch(logger.error),
          },
        ]}
        userPosition={isLocated ? puck : undefined}
        onMoveStart={() => {
          stay();
          onMoveStart?.();
        }}
        onRegionDidChange={handleRegionChange}
        onLayout={({ nativeEvent }) => {
          size.current = nativeEvent.layout;
        }}
        onError={(error) => {
          logger.error(error);
          setMapLoad({ ...mapLoad, error: new PlatformFailure(NO_CONNECTION, error.message) });
        }}
      />
      {isCenterPinVisible && (
        <CenterPin>
          <Picture source={pictures.selected} style={{ width: 56, height: 77 }} />
        </CenterPin>
      )}
      {!isMarkerSelectionDisabled && !areCardsShown && firstInView && (
        <OpenCardsButton
          eventCount={inView.length}
          onPress={() => void select(firstInView.id).catch(logger.error)}
        />
      )}
      {!isRefreshDisabled && (
        <MapMessage
          state={!region && mapLoad.error ? 'failed' : state}
          error={region ? error : mapLoad.error}
          onReload={() => (region ? void load(region.bounds) : reloadMap())}
        />
      )}
      <AboveCards areCardsShown={areCardsShown}>
        <MyLocationButton
          isBusy={isLocating}
          onPress={() => {
            locate();
            onMoveStart?.();
          }}
          bottom={position?.bottom}
        />
      </AboveCards>
      {areCardsShown && (
        <EventCarousel
          events={cards}
          selectedId={selectedId}
          onSelect={(id) => void select(id).catch(logger.error)}
        />
      )}
    </Container>
  );
}

/** Places the pin's tip in the middle of the map. */
const CenterPin = styled(View)({
  position: 'absolute',
  bottom: '50%',
  alignSelf: 'center',
  pointerEvents: 'none',
});
