import SystemPicker from '@react-native-community/datetimepicker';
import type { DateTimeRange } from './dateTimeRange';
import type { DialogScheme } from './dialogs/dialogTheme';

export interface DateTimePickerProps extends DateTimeRange {
  value: Date;
  /** Which part to choose. The other part of `value` is kept. */
  mode: 'date' | 'time';
  /** For screen readers. */
  label: string;
  onChange: (value: Date) => void;
  theme: DialogScheme;
  /** A language tag such as "pt-BR". */
  locale: string;
}

/** The wheel picker of iOS. Android uses a dialog instead: `openDateTimeDialog`. */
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
