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
  function select(newPlace: Location) {
    setChoosing(false);
    onChange(newPlace);
  }
  return (
    <>
      <LocationSelector
        label=""
        location={place}
        isPlaceIdRequired={false}
        onOpenSelector={() => setChoosing(true)}
        onSetLocation={select}
        onRemoveLocation={() => onChange(undefined)}
      />
      <LocationSelectorModal
        isVisible={isChoosing}
        types="establishment|geocode"
        onSet={select}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}
