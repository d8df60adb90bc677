import type { ReactNode } from 'react';
import type { Location } from '@/model/records';

export interface LocationSelectorOverlayProps {
  /** The middle of the map below, longitude first. Empty until it is known. */
  coords: readonly number[];
  onSet: (place: Location) => void;
  onClose: () => void;
}

/** A place search over a map. In its stead riders may move the map under a pin. */
export function LocationSelectorOverlay(_props: LocationSelectorOverlayProps): ReactNode {
  throw new Error('Comes soon');
}
