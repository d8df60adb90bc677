import type { ReactNode } from 'react';
import type { Location } from '@/model/records';

export interface LocationSelectorProps {
  /** "Add Location" without one, nothing when it is empty. */
  label?: string;
  location: Location | undefined;
  onOpenSelector: () => void;
  onSetLocation: (suggestion: Location) => void;
  suggestions?: readonly Location[];
  onRemoveLocation: () => void;
  /** Without it a name is enough to count as a place. */
  isPlaceIdRequired?: boolean;
}

/** The place in a form: the chosen one, or ways to choose one. */
export function LocationSelector(_props: LocationSelectorProps): ReactNode {
  throw new Error('Comes soon');
}
