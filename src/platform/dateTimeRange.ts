export interface DateTimeRange {
  minimum?: Date;
  maximum?: Date;
}

/** The nearest moment that the range allows. */
export function withinRange(value: Date, { minimum, maximum }: DateTimeRange): Date {
  if (minimum && value < minimum) return minimum;
  if (maximum && value > maximum) return maximum;
  return value;
}
