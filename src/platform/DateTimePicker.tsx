import SystemPicker from '@react-native-community/datetimepicker';
import type { DateTimeRange } from './dateTimeRange';
import type { DialogScheme } from './dialogs/dialogTheme';

export interface DateTimePickerProps extends DateTimeRange {
  value: Date;
  /** The day, or the time of the day. The other stays as it is. */
  mode: 'date' | 'time';
  /** What is chosen, for who can't see it. */
  label: string;
  onChange: (value: Date) => void;
  theme: DialogScheme;
  /** A language tag. */
  locale: string;
}

/** The wheel of iPhones. Android asks in dialogs: `openDateTimeDialog`. */
export const DateTimePicker = ({ minimum, theme, label, onChange, ...wheel }: DateTimePickerProps) => (
  <SystemPicker
    {...wheel}
    display="spinner"
    minimumDate={minimum}
    themeVariant={theme}
    accessibilityLabel={label}
    onValueChange={(_event, chosen) => onChange(chosen)}
  />
);
