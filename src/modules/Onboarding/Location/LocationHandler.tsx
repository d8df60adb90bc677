import type { ReactNode } from 'react';
import type { StepProps } from '../stepProps';

/** The step that sets the rider's area. */
export function LocationHandler(_props: StepProps): ReactNode {
  throw new Error('Comes soon');
}
