import { useState } from 'react';
import type { Location } from '@/model/records';
import { LocationSelector } from './LocationSelector';
import { LocationSelectorModal } from './LocationSelectorModal';

interface PlaceInputProps {
  place: Location | undefined;
  /** Gets undefined when the place is removed. */
  onChange: (place: Location | undefined) => void;
}

/** The location of a rider, a club or an event: a town, an address or a café. The label is above the field. */
export function PlaceInput({ place, onChange }: PlaceInputProps) {
  const [isChoosing, setChoosing] = useState(false);
  function choose(chosen: Location) {
    setChoosing(false);
    onChange(chosen);
  }
  return (
    <>
      <LocationSelector
        label=""
        location={place}
        isPlaceIdRequired={false}
        onOpenSelector={() => setChoosing(true)}
        onSetLocation={choose}
        onRemoveLocation={() => onChange(undefined)}
      />
      <LocationSelectorModal
        isVisible={isChoosing}
        types="establishment|geocode"
        onSet={choose}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}
