import type { ReactNode } from 'react';
import type { Location } from '@/model/records';

export interface LocationSelectorModalProps {
  isVisible: boolean;
  /** Gets a place that is known in full. What is no place is not handed over: the modal tells the rider so. */
  onSet: (place: Location) => void;
  onClose: () => void;
  /** Google's place types. Towns only without them. */
  types?: string;
  /** What the button shows that takes the town around the rider. Without it there is no such button. */
  FindMeComponent?: ReactNode;
}

/** The place search on a page of its own. Who shows it closes it. */
export function LocationSelectorModal(_props: LocationSelectorModalProps): ReactNode {
  throw new Error('Comes soon');
}
