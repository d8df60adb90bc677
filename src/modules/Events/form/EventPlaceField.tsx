/*
 * Shows the chosen place of an event and a full-page modal for choosing another. A place can come
 * from the selector in the form or from the search and map in the modal, and both end in `select`,
 * which closes the modal and reports the place. The map is created when it is first asked for and
 * then stays mounted behind the search until the modal's content goes away.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { inertProps } from '@/platform/inertProps';
import type { MapPosition } from '@/platform/map/MapView';
import { InputLabel } from '@/shared/forms/formControls';
import { BareModal } from '@/shared/modals/BareModal';
import { LocationSelector } from '@/shared/places/LocationSelector';
import { type PlaceChoice, usePlaceChoice } from '@/shared/places/usePlaceChoice';
import { spacing } from '@/shared/theme/sizes';
import { EventsMap } from '../EventsMap/EventsMap';
import { FOOTER_HEIGHT, HEADER_HEIGHT, LocationSelectorOverlay } from '../places/LocationSelectorOverlay';

interface Props {
  /**
   * Null while no place is chosen, which is also what removing the place reports.
   */
  place: Location | null;
  onChange: (place: Location | null) => void;
}

/** The form field for the place where an event starts. */
export function EventPlaceField({ place, onChange }: Props) {
  const [isChoosing, setChoosing] = useState(false);
  const close = () => setChoosing(false);
  // Shared by the selector and the modal. Closing is harmless when the modal was not open.
  function select(newPlace: Location) {
    close();
    onChange(newPlace);
  }
  // The choice lives here, outside the modal, and is told whether the modal is open.
  const choice = usePlaceChoice(isChoosing, select);
  return (
    <View>
      <InputLabel>{I18n.t('client.events.compose.locationLabel')}</InputLabel>
      <LocationSelector
        label=""
        location={place ?? undefined}
        isPlaceIdRequired={false}
        onOpenSelector={() => setChoosing(true)}
        onSetLocation={select}
        onRemoveLocation={() => onChange(null)}
      />
      <BareModal
        shape="page"
        isOpen={isChoosing}
        label={I18n.t('client.newsFeedTab.locationSelectorListTitle')}
        onClose={close}
      >
        <PlaceChooser choice={choice} onClose={close} />
      </BareModal>
    </View>
  );
}

interface ChooserProps {
  /**
   * Shared by the overlay and the map: moving the map cancels a choice in progress, and the map is
   * told whether one is pending.
   */
  choice: PlaceChoice;
  onClose: () => void;
}

/** A place search, and a map to choose a place without an address. */
function PlaceChooser(props: ChooserProps) {
  const { top, bottom } = useSafeAreaInsets();
  // An empty array until the map first reports its region, so there is no centre to choose before
  // that.
  const [center, setCenter] = useState<MapPosition | []>([]);
  const [isMapVisible, setMapVisible] = useState(false);
  // Never goes back to false while this component is mounted. `isMapVisible` alone would unmount
  // the map on each return to the search.
  const [wasMapUsed, setMapUsed] = useState(false);
  // React allows a component to set its own state while rendering, and renders it again at once.
  // The condition is false the second time, so this does not loop.
  if (isMapVisible && !wasMapUsed) setMapUsed(true);
  return (
    <View style={StyleSheet.absoluteFill}>
      {/* Keeps the map mounted below the search, so that it stays where the rider has moved it. */}
      {wasMapUsed && (
        <View
          style={{ flex: 1, marginTop: top + HEADER_HEIGHT, marginBottom: bottom + FOOTER_HEIGHT }}
          {...inertProps(!isMapVisible)}
        >
          <EventsMap
            isRefreshDisabled
            isMarkerSelectionDisabled
            isCenterPinVisible
            position={{ bottom: spacing(1) }}
            onRegionDidChange={(region) => setCenter(region.center)}
            onMoveStart={props.choice.cancel}
            isPlaceChosen={props.choice.pendingId !== undefined}
          />
        </View>
      )}
      <LocationSelectorOverlay {...props} coords={center} onUseMap={setMapVisible} />
    </View>
  );
}
