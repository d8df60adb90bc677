/*
 * Uses one map in two roles, for browsing events and for choosing the place of a new one, beside a
 * list of the rider's events. A flag in the store decides the role: the shown tab, the map's extra
 * props, the hidden header and compose button and the visible portal all follow from it. The map
 * reports its center into local state, which the portal receives together with the choice. A
 * finished choice clears the flag and opens the compose screen with the location.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { I18n } from '@/localization';
import { PopupCardKeys } from '@/model/guidance';
import { SignedInRoutes } from '@/model/routes';
import { ConsumablePopupCard } from '@/modules/Consumables/ConsumablePopupCard';
import { ActiveActivityHeader } from '@/modules/Tracking/ActiveActivityHeader';
import type { MapPosition } from '@/platform/map/MapView';
import { SwipingTabs } from '@/shared/components/SwipingTabs';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { usePlaceChoice } from '@/shared/places/usePlaceChoice';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { useAppSelector } from '@/store/hooks';
import { EventsMap } from './EventsMap/EventsMap';
import { EventsMapComposeButton } from './EventsMapComposeButton';
import { useToggleSelectorVisible } from './eventsSlice';
import { MyEventsList } from './lists/MyEventsList';
import { LocationPortal } from './places/LocationPortal';

/** The index of the map's tab. */
const MAP_TAB = 0;

/** The events map and the rider's own events. To create an event, the rider first chooses its place on the same map. */
export function EventsScreen() {
  const navigation = useNavigation();
  const profileId = useMyProfileId();
  // The slice calls the flag `isVisible`. `setChoosingPlace(false)` ends the choice, both when a
  // place is found and when the portal is closed.
  const isChoosingPlace = useAppSelector(({ events }) => events.isVisible);
  const setChoosingPlace = useToggleSelectorVisible();
  // Stays `[]` until the map first reports a region, so the portal gets no position before then.
  const [center, setCenter] = useState<MapPosition | []>([]);
  const [index, setIndex] = useState(MAP_TAB);
  // Kept up here since the map reports it but the compose button, which stands outside the tabs,
  // needs it.
  const [areCardsShown, setAreCardsShown] = useState(false);

  const choice = usePlaceChoice(isChoosingPlace, (location) => {
    // Cleared before navigating, so that the rider who comes back from the compose screen finds
    // the normal map and not the chooser again.
    setChoosingPlace(false);
    navigation.navigate(SignedInRoutes.ComposeEvent, { location });
  });

  return (
    // The header would push the map down below the place chooser.
    <ActiveActivityHeader isHidden={isChoosingPlace}>
      <SwipingTabs
        tabs={[
          { key: 'map', title: I18n.t('client.events.eventsMapTitle') },
          { key: 'list', title: I18n.t('client.events.myEventsList.title') },
        ]}
        // Shows the map while choosing a place, then the previous tab again.
        index={isChoosingPlace ? MAP_TAB : index}
        onIndexChange={setIndex}
        isSwipeable={false}
        renderPage={(key) =>
          key === 'list' ? (
            <MyEventsList />
          ) : (
            <ThemedBackground>
              <EventsMap
                onRegionDidChange={(region) => setCenter(region.center)}
                onMoveStart={choice.cancel}
                isPlaceChosen={choice.pendingId !== undefined}
                onCardsChange={setAreCardsShown}
                {...(isChoosingPlace && choosingProps)}
              />
            </ThemedBackground>
          )
        }
      />
      {!isChoosingPlace && index === MAP_TAB && <EventsMapComposeButton areCardsShown={areCardsShown} />}
      <LocationPortal
        isVisible={isChoosingPlace}
        coords={center}
        choice={choice}
        onClose={() => setChoosingPlace(false)}
      />
      <ConsumablePopupCard loadKey={PopupCardKeys.DISCOVERY_SCREEN_ONBOARDING} profileId={profileId} />
    </ActiveActivityHeader>
  );
}

/** Settings for the map below the place chooser, whose bars cover its edges. */
const choosingProps = {
  isRefreshDisabled: true,
  isMarkerSelectionDisabled: true,
  isCenterPinVisible: true,
  attributionPosition: { top: spacing(6), left: spacing(1) },
  position: { bottom: spacing(5) },
};
