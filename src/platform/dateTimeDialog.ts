import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import { type DateTimeRange, withinRange } from './dateTimeRange';

interface DateTimeQuestion extends DateTimeRange {
  value: Date;
  mode: 'date' | 'time';
}

/** Asks in a dialog of the system, which Android alone has. Gives null when dismissed. */
export const openDateTimeDialog: ((question: DateTimeQuestion) => Promise<Date | null>) | undefined =
  Platform.OS === 'android' ? ask : undefined;

function ask({ value, mode, minimum }: DateTimeQuestion): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      value,
      mode,
      minimumDate: minimum,
      // The system's clock offers every time of the day.
      onValueChange: (_event, chosen) => resolve(withinRange(chosen, { minimum })),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}
