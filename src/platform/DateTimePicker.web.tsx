import type { DateTimePickerProps } from './DateTimePicker';
import { Calendar } from './dateTime/Calendar';
import { Clock } from './dateTime/Clock';

export type { DateTimePickerProps } from './DateTimePicker';

/** A calendar or a clock, drawn here because browsers have no picker that can stay open in a form. */
export const DateTimePicker = ({ mode, ...moment }: DateTimePickerProps) =>
  mode === 'date' ? <Calendar {...moment} /> : <Clock {...moment} />;
