import DateTimePicker from '@react-native-community/datetimepicker';
import { Platform, Pressable, StyleSheet, Text } from 'react-native';
import { openDateTimeDialog } from './dateTimeDialog';
import type { DateTimeRange } from './dateTimeRange';
import { type DialogScheme, dialogFonts, dialogSizes, useDialogTheme } from './dialogs/dialogTheme';

export interface DateTimeChooserProps extends DateTimeRange {
  value: Date;
  mode: 'date' | 'time' | 'datetime';
  label: string;
  onChange: (value: Date) => void;
  /** The application's setting; without it the chooser follows the system's scheme. */
  theme?: DialogScheme;
  /** A language tag; without it the chooser speaks the system's language. */
  locale?: string;
}

/** The system's own way to choose a date or a time: a wheel on iOS, a field that opens a dialog on Android. */
export function DateTimeChooser(props: DateTimeChooserProps) {
  return Platform.OS === 'android' ? <DialogField {...props} /> : <Wheel {...props} />;
}

function Wheel({ value, mode, label, minimum, maximum, onChange, theme, locale }: DateTimeChooserProps) {
  return (
    <DateTimePicker
      display="spinner"
      value={value}
      mode={mode}
      minimumDate={minimum}
      maximumDate={maximum}
      themeVariant={theme}
      locale={locale}
      accessibilityLabel={label}
      onValueChange={(_event, chosen) => onChange(chosen)}
    />
  );
}

function DialogField({ theme, locale, label, onChange, ...question }: DateTimeChooserProps) {
  const { field, text } = useDialogTheme(theme);
  const shown = question.value.toLocaleString(locale, {
    dateStyle: question.mode === 'time' ? undefined : 'medium',
    timeStyle: question.mode === 'date' ? undefined : 'short',
  });

  async function choose() {
    const chosen = await openDateTimeDialog(question);
    if (chosen) onChange(chosen);
  }

  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      accessibilityValue={{ text: shown }}
      onPress={() => void choose()}
      style={[styles.field, { backgroundColor: field }]}
    >
      <Text style={[styles.value, { color: text }]}>{shown}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: dialogSizes.target,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: dialogSizes.radius,
  },
  value: { ...dialogFonts.regular, fontSize: 17 },
});
