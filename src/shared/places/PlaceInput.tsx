import { useState } from 'react';
import type { Location } from '@/model/records';
import { LocationSelector } from './LocationSelector';
import { LocationSelectorModal } from './LocationSelectorModal';

interface PlaceInputProps {
  place: Location | undefined;
  /** Gets nothing when the place is taken out. */
  onChange: (place: Location | undefined) => void;
}

/** Where somebody or something is at home: a town, an address or a café. Its label stands above it. */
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
