import type { DateTimeChooserProps } from './DateTimeChooser';
import { Calendar } from './dateTime/Calendar';
import { Clock } from './dateTime/Clock';

export type { DateTimeChooserProps } from './DateTimeChooser';

/** A month to choose a day from, or the hours and minutes of one. Browsers have nothing of their own that is alike. */
export const DateTimeChooser = ({ mode, ...moment }: DateTimeChooserProps) =>
  mode === 'date' ? <Calendar {...moment} /> : <Clock {...moment} />;
