import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { type DateTimeRange, withinRange } from './dateTimeRange';

export interface DateTimeQuestion extends DateTimeRange {
  value: Date;
  mode: 'date' | 'time' | 'datetime';
}

/** Android only: asks in the system's own dialog, or in two for 'datetime'. Gives null when dismissed. */
export async function openDateTimeDialog(question: DateTimeQuestion): Promise<Date | null> {
  const { value, mode } = question;
  const day = mode === 'time' ? value : await ask(question, value, 'date');
  const moment = mode === 'date' || !day ? day : await ask(question, day, 'time');
  // The system's clock offers every time of the day.
  return moment && withinRange(moment, question);
}

function ask({ minimum, maximum }: DateTimeRange, value: Date, mode: 'date' | 'time'): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      value,
      mode,
      minimumDate: minimum,
      maximumDate: maximum,
      onValueChange: (_event, chosen) => resolve(chosen),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}
