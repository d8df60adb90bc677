import type { Bike } from '@/model/records';

export type BikeDetails = Pick<Bike, 'year' | 'make' | 'model' | 'nickname'>;

interface Props<Details extends BikeDetails> {
  bike: Details;
  /** Gets what makes the next details of the previous ones. */
  setBike: (change: (previous: Details) => Details) => void;
  onValidate?: (isValid: boolean) => void;
}

/** The form for a bike's year, make, model and nickname. */
export function BikeSelector<Details extends BikeDetails>(_: Props<Details>) {
  throw new Error('The bike form is on its way');
}
