/*
 * Connects a post's location with two ways to choose it: directly in the selector, or in a modal
 * that the selector opens. The place itself belongs to the parent, which gets each change through
 * `onChange`. The only state held here is whether the modal is open.
 */
import { useState } from 'react';
import { TooltipKeys } from '@/model/guidance';
import type { Location } from '@/model/records';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { getUsersGeoFromProfile } from '@/shared/location/places';
import { useCurrentLocation } from '@/shared/location/useCurrentLocation';
import { LocationSelector } from '@/shared/places/LocationSelector';
import { LocationSelectorModal } from '@/shared/places/LocationSelectorModal';
import { useMyProfile } from '@/shared/profile/useMyProfile';

interface Props {
  place: Location | null;
  /**
   * Gets null when the rider removes the location.
   */
  onChange: (place: Location | null) => void;
  /** Suggestions for mentions cover the field. */
  isCovered: boolean;
}

/** The field for a post's location, with shortcuts for the current position and the rider's home. */
export function PostPlaceField({ place, onChange, isCovered }: Props) {
  const [isChoosing, setChoosing] = useState(false);
  const { location: currentLocation } = useCurrentLocation();
  const home = getUsersGeoFromProfile(useMyProfile().location);

  // Serves both the selector and the modal. For a place set directly in the selector the modal is
  // closed already, and closing it again changes nothing.
  function select(newPlace: Location) {
    setChoosing(false);
    onChange(newPlace);
  }

  // The position and the home can each be undefined, so the selector gets between zero and two
  // suggestions, the current position first.
  return (
    <>
      <ConsumableTooltip
        loadKey={TooltipKeys.COMPOSE_SCREEN_LOCATIONS}
        placement="bottom"
        isCovered={isCovered}
      >
        <LocationSelector
          location={place ?? undefined}
          suggestions={[currentLocation, home].filter((suggestion) => suggestion !== undefined)}
          onOpenSelector={() => setChoosing(true)}
          onSetLocation={select}
          onRemoveLocation={() => onChange(null)}
        />
      </ConsumableTooltip>
      <LocationSelectorModal isVisible={isChoosing} onSet={select} onClose={() => setChoosing(false)} />
    </>
  );
}
