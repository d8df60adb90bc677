import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import { type DateTimeRange, withinRange } from './dateTimeRange';

interface DateTimeDialogOptions extends DateTimeRange {
  value: Date;
  mode: 'date' | 'time';
}

/** Opens the system's date or time dialog, which only Android has. Resolves with null when dismissed. */
export const openDateTimeDialog: ((options: DateTimeDialogOptions) => Promise<Date | null>) | undefined =
  Platform.OS === 'android' ? open : undefined;

function open({ value, mode, minimum }: DateTimeDialogOptions): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      value,
      mode,
      minimumDate: minimum,
      // The time dialog has no minimum, so an earlier time is corrected afterwards.
      onValueChange: (_event, chosen) => resolve(withinRange(chosen, { minimum })),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}
