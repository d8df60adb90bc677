import type { DateTimePickerProps } from './DateTimePicker';
import { Calendar } from './dateTime/Calendar';
import { Clock } from './dateTime/Clock';

export type { DateTimePickerProps } from './DateTimePicker';

/** A month to choose a day from, or the hours and minutes of one. Browsers have nothing of their own that is alike. */
export const DateTimePicker = ({ mode, ...moment }: DateTimePickerProps) =>
  mode === 'date' ? <Calendar {...moment} /> : <Clock {...moment} />;
