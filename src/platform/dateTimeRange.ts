export interface DateTimeRange {
  minimum?: Date;
}

/** The nearest moment that is allowed. */
export const withinRange = (value: Date, { minimum }: DateTimeRange): Date =>
  minimum && value < minimum ? minimum : value;
